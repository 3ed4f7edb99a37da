namespace Cairnfall.Sim;

public struct FrogBossProjectile : IComponent;

/// What the frogs throw, by their element.
public sealed class FrogBossProjectilesConfig : ConfigAsset
{
    public ProjectileData[] projectileDatas = [];
}

public struct ProjectileData
{
    public DamageType type;
    public AssetId<ProjectileConfig> projectileRef;

    /// Degrees by which the four shots are turned.
    public Fixed angleOffset;
}
