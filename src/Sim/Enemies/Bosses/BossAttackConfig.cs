namespace Cairnfall.Sim;

public sealed class BossAttackConfig : ConfigAsset
{
    /// Seconds for which the boss keeps facing its target.
    public Fixed lockTargetRotationDuration;
    public ParametersCollection customAttackParams = new();
    public AttackWeight attackWeights;
}

/// The weight with which the troll chooses an attack.
public struct AttackWeight
{
    public Fixed BaseWeight;
    public Fixed RangeMultiplier;

    /// Applies when the attack was used recently.
    public Fixed RecentAttackMultiplier;

    /// The attack prefers close targets.
    public FrameBool WeightClosest;
}
