namespace Cairnfall.Sim;

public sealed class BossAttackConfig : ConfigAsset
{
    /// <summary>Seconds for which the boss keeps facing its target.</summary>
    public Fixed lockTargetRotationDuration;
    public ParametersCollection customAttackParams = new();
    public AttackWeight attackWeights;

    // Each getter logs an error and returns 0 when its parameter is missing.
    public Fixed GetDamageValue(Fixed level) => GetValue(ParameterType.Damage, level);
    public Fixed GetAttackWarningDurationValue(Fixed level) => GetValue(ParameterType.AttackWarningDuration, level);
    public Fixed GetAttackDurationValue(Fixed level) => GetValue(ParameterType.AttackDuration, level);
    public Fixed GetAttackRangeValue(Fixed level) => GetValue(ParameterType.AttackRange, level);
    public Fixed GetAttackDamageDelayValue(Fixed level) => GetValue(ParameterType.AttackDamageDelay, level);

    private Fixed GetValue(ParameterType name, Fixed level)
    {
        if (customAttackParams.Exist(name))
            return customAttackParams.At(level)[name];
        SimLog.LogError($"[SimulationBossAttackConfig] Failed to find parameter: {name}");
        return 0;
    }
}

/// <summary>The weight with which the troll chooses an attack.</summary>
public struct AttackWeight
{
    public Fixed BaseWeight;
    public Fixed RangeMultiplier;
    public Fixed RecentAttackMultiplier;

    /// <summary>The attack prefers close targets.</summary>
    public FrameBool WeightClosest;
}
