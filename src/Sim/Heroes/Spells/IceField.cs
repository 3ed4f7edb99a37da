namespace Cairnfall.Sim;

public struct IceFieldScroll : IComponent
{
    public Fixed delay;
    public Fixed slowDuration;

    /// In percent.
    public Fixed slowValue;
    public DamageOverTime damageOverTime;
}

public struct IceFieldEffect : IComponent;
