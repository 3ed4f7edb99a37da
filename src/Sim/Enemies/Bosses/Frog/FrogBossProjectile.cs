namespace Cairnfall.Sim;

public partial struct FrogBossProjectile : IComponent;

/// <summary>What the frogs throw, by their element.</summary>
public sealed class FrogBossProjectilesConfig : ConfigAsset
{
    public ProjectileData[] projectileDatas = [];

    /// <summary>An element without an entry logs an error and gets a random one.</summary>
    public ProjectileData GetProjectileData(Frame frame, DamageType type)
    {
        foreach (var data in projectileDatas)
        {
            if (data.type == type)
                return data;
        }
        SimLog.LogError("Did not found projectile data in frog boss ");
        return SimulationCollectionUtils.PickRandom(projectileDatas, frame);
    }

    public override void Check(ContentCheck check)
    {
        if (projectileDatas.Length == 0)
            check.Refuse(nameof(projectileDatas), "needs at least one entry");
    }
}

public struct ProjectileData
{
    public DamageType type;
    public AssetId<ProjectileConfig> projectileRef;

    /// <summary>Degrees by which the four shots are turned.</summary>
    public Fixed angleOffset;
}
