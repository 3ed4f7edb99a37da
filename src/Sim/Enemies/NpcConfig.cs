namespace Cairnfall.Sim;

/// One kind of enemy. A champion has a record of its own.
public sealed class NpcConfig : ConfigAsset
{
    public string npcName = "";
    public NpcId npcId;
    public bool isChampion;
    public bool showHUD = true;
    public AssetId<EntityTemplate> prototype;
    public MovementData movementData;

    /// From its position to the point where its attacks begin.
    public FixedVec3 weaponOffset;

    /// How far ahead of a walking hero it aims.
    public Fixed predictionStrength;

    /// What can never be done to it.
    public List<ModifierType> resistances = [];
    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();

    // Each is 0 when the row leaves it out.
    public Fixed GetHealthValue(Fixed level) => GetValue(ParameterType.Health, level);
    public Fixed GetDamageValue(Fixed level) => GetValue(ParameterType.Damage, level);
    public Fixed GetAttackCooldownValue(Fixed level) => GetValue(ParameterType.AttackCooldown, level);

    /// Only of kinds that can wear any.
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

    /// Without one of these it would stand there and do nothing.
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
