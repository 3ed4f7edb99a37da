namespace Cairnfall.Sim;

/// Damage dealt in regular ticks. The first four fields are derived from the rates and the duration.
public struct DamageOverTime
{
    public Fixed totalDamage;
    public Fixed damagePerTick;

    /// Seconds from one hit to the next.
    public Fixed ticksFrequency;
    public int ticksCount;
    public Fixed damagePerSec;
    public Fixed ticksPerSec;
    public Fixed duration;
    public DamageType damageType;
}
