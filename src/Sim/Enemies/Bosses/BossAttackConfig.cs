namespace Cairnfall.Sim;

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
