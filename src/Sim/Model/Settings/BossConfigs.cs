namespace Cairnfall.Sim;

/// Which attacks a boss may use, by how often the player has beaten it.
public sealed class BossUnfoldAttackConfig : ConfigAsset
{
    /// One entry for each of the first fights.
    public UnfoldPossibleAttacksData[] firstTimePossibleAttacksDatas = [];

    /// One of these in every later fight.
    public UnfoldPossibleAttacksData[] allPossibleAttacksDatas = [];
}

public sealed class UnfoldPossibleAttacksData
{
    public List<AssetId<BossAttackConfig>> attacks = [];
}

/// The same for the element that a boss carries.
public sealed class BossUnfoldTypeConfig : ConfigAsset
{
    public DamageType[] firstTimePossibleTypeDatas = [];
    public DamageType[] allPossibleTypeDatas = [];
}

public sealed class BossAttackConfig : ConfigAsset
{
    /// Seconds for which the boss keeps facing its target.
    public Fixed lockTargetRotationDuration;
    public ParametersCollection customAttackParams = new();
    public AttackWeight attackWeights;
}

/// How much the troll likes an attack.
public struct AttackWeight
{
    public Fixed BaseWeight;
    public Fixed RangeMultiplier;

    /// When it was used lately.
    public Fixed RecentAttackMultiplier;

    /// It is for enemies who stand close.
    public FrameBool WeightClosest;
}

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
