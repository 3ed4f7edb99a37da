using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>Damage that is dealt in equal ticks. The other numbers follow from damagePerSec, ticksPerSec and duration.</summary>
public partial struct DamageOverTime
{
    public Fixed totalDamage;
    public Fixed damagePerTick;

    /// <summary>Seconds from one tick to the next.</summary>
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

    /// <summary>Without a whole tick, one tick carries all of the damage.</summary>
    public void Recalculate()
    {
        totalDamage = damagePerSec * duration;
        ticksCount = (int)Fixed.Floor(duration * ticksPerSec + Fixed.Half);
        damagePerTick = totalDamage / int.Max(ticksCount, 1);
        ticksFrequency = duration / int.Max(ticksCount, 1);
    }
}
