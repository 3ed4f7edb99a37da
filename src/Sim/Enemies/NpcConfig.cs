namespace Cairnfall.Sim;

/// The settings of one enemy kind. A champion has a record of its own.
public sealed class NpcConfig : ConfigAsset
{
    public string npcName = "";
    public NpcId npcId;
    public bool isChampion;
    public bool showHUD = true;
    public AssetId<EntityTemplate> prototype;
    public MovementData movementData;

    /// Null for a kind that drops nothing.
    public AssetId<DropConfig> drops;

    /// Null for a kind that only another character can summon.
    public AssetId<NpcElementalConfig> elements;

    /// From the enemy's position to the point where its attacks begin.
    public FixedVec3 weaponOffset;

    /// How far ahead of a walking hero it aims.
    public Fixed predictionStrength;

    /// Modifiers that can never be applied to this kind.
    public List<ModifierType> resistances = [];
    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();

    // Each getter logs an error and returns 0 when its parameter is missing.
    public Fixed GetHealthValue(Fixed level) => GetValue(ParameterType.Health, level);
    public Fixed GetDamageValue(Fixed level) => GetValue(ParameterType.Damage, level);
    public Fixed GetAttackCooldownValue(Fixed level) => GetValue(ParameterType.AttackCooldown, level);

    /// Only kinds that can wear armor have this parameter.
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

    /// A fighter that lacks one of these settings would stand still for ever.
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
