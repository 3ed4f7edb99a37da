using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// Damage that is dealt in equal ticks. Recalculate derives the first four fields from the two rates and the duration.
public partial struct DamageOverTime
{
    public Fixed totalDamage;
    public Fixed damagePerTick;

    /// Seconds from one tick to the next.
    public Fixed ticksFrequency;
    public int ticksCount;
    public Fixed damagePerSec;
    public Fixed ticksPerSec;
    public Fixed duration;
    public DamageType damageType;

    public DamageOverTime(ParametersCollection parameters, Fixed level, DamageType damageType)
    {
        ReadParametersUsingLevel(parameters, level);
        Recalculate();
        this.damageType = damageType;
    }

    public void ReadParametersUsingLevel(ParametersCollection parameters, Fixed level)
    {
        var numbers = parameters.At(level);
        ticksPerSec = numbers[DOT_TicksPerSec];
        damagePerSec = numbers[DOT_DamagePerSec];
        duration = numbers[DOT_Duration];
    }

    /// Without a whole tick, one tick carries all of the damage.
    public void Recalculate()
    {
        totalDamage = damagePerSec * duration;
        ticksCount = (int)Fixed.Floor(duration * ticksPerSec + Fixed.Half);
        damagePerTick = totalDamage / int.Max(ticksCount, 1);
        ticksFrequency = duration / int.Max(ticksCount, 1);
    }
}
