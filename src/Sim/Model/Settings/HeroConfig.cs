namespace Cairnfall.Sim;

public sealed partial class HeroConfig : ConfigAsset
{
    public string heroName = "";
    public HeroId heroId;
    public AssetId<EntityTemplate> prototype;
    public AssetId<WeaponConfig> weaponConfig;
    public AssetId<SpellConfig> spellConfig;
    public AssetId<RespawnComponentConfig> respawnComponentConfig;
    public MovementData movementData;
    public ParametersCollection parameters = new();
}

/// In units and seconds.
public struct MovementData
{
    public Fixed maxMovementSpeed;

    /// How quickly the direction follows the wish.
    public Fixed acceleration;
    public Fixed freeFallSpeed;
}

/// The place where a fallen hero can be brought back.
public sealed class RespawnComponentConfig : ConfigAsset
{
    public AssetId<EntityTemplate> prototype;

    /// Read at the level of the fallen hero.
    public ParametersCollection parameters = new();
}
