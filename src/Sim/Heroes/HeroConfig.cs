namespace Cairnfall.Sim;

public sealed class HeroConfig : ConfigAsset
{
    public string heroName = "";
    public HeroId heroId;
    public AssetId<EntityTemplate> prototype;
    public AssetId<WeaponConfig> weaponConfig;
    public AssetId<SpellConfig> spellConfig;
    public AssetId<RespawnComponentConfig> respawnComponentConfig;
    public MovementData movementData;
    public ParametersCollection parameters = new();

    public Fixed GetHealthValue(Fixed level)
    {
        if (parameters.Exist(ParameterType.Health))
            return parameters.At(level)[ParameterType.Health];
        SimLog.LogError($"[SimulationHeroConfig] Failed to find parameter: {ParameterType.Health}");
        return 0;
    }

    public override void Check(ContentCheck check)
    {
        check.Needs<SimTransform_Prototype>(nameof(prototype), prototype);
        check.Needs<Hero_Prototype>(nameof(prototype), prototype);
        check.Needs<LivingObject_Prototype>(nameof(prototype), prototype);
        check.Needs<Armor_Prototype>(nameof(prototype), prototype);
        check.Needs<MovingObject_Prototype>(nameof(prototype), prototype);
        if (weaponConfig.IsNone)
            check.Refuse(nameof(weaponConfig), "a hero needs a weapon");
        if (spellConfig.IsNone)
            check.Refuse(nameof(spellConfig), "a hero needs a spell");
    }
}
