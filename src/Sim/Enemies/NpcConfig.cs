namespace Cairnfall.Sim;

/// <summary>The settings of one enemy kind. A champion has a record of its own.</summary>
public sealed class NpcConfig : ConfigAsset
{
    public string npcName = "";
    public NpcId npcId;
    public bool isChampion;
    public bool showHUD = true;
    public AssetId<EntityTemplate> prototype;
    public MovementData movementData;

    /// <summary>Null for a kind that drops nothing.</summary>
    public AssetId<DropConfig> drops;

    /// <summary>Null for a kind that only another character can summon.</summary>
    public AssetId<NpcElementalConfig> elements;

    /// <summary>From the enemy's position to the point where its attacks begin.</summary>
    public FixedVec3 weaponOffset;

    /// <summary>How far ahead of a walking hero it aims.</summary>
    public Fixed predictionStrength;

    /// <summary>Modifiers that can never be applied to this kind.</summary>
    public List<ModifierType> resistances = [];
    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();

    // Each getter logs an error and returns 0 when its parameter is missing.
    public Fixed GetHealthValue(Fixed level) => GetValue(ParameterType.Health, level);
    public Fixed GetDamageValue(Fixed level) => GetValue(ParameterType.Damage, level);
    public Fixed GetAttackCooldownValue(Fixed level) => GetValue(ParameterType.AttackCooldown, level);

    /// <summary>Only kinds that can wear armor have this parameter.</summary>
    public Fixed GetArmorValue(Fixed level) => GetValue(ParameterType.Armor, level);

    public override void Check(ContentCheck check)
    {
        check.Needs<SimTransform_Prototype>(nameof(prototype), prototype);
        check.Needs<Npc_Prototype>(nameof(prototype), prototype);
        check.Needs<LivingObject_Prototype>(nameof(prototype), prototype);
        check.Needs<MovingObject_Prototype>(nameof(prototype), prototype);
        if (check.Assets.Find(prototype)?.Find<StateMachineAgent_Prototype>() is { } mind && check.Assets.Find(mind.root) is Fighter)
            CheckFighter(check, check.Assets.Find(mind.config));
    }

    /// <summary>A fighter that lacks one of these settings would stand still for ever.</summary>
    private static void CheckFighter(ContentCheck check, AIConfig? mind)
    {
        foreach (var name in Fighter.Needs.Where(name => mind?.Get<Fixed>(name) is null or { Raw: <= 0 }))
            check.Refuse(nameof(prototype), $"the mind of its body must say {name}");
    }

    private Fixed GetValue(ParameterType name, Fixed level)
    {
        if (parameters.Exist(name))
            return parameters.At(level)[name];
        SimLog.LogError($"[SimulationHeroConfig] Failed to find parameter: {name}");
        return 0;
    }
}
