namespace Cairnfall.Sim;

/// A shove. The direction need not be 1 long.
public readonly struct PushEffectData(FixedVec3 direction, Fixed momentum, Fixed time)
{
    public readonly FixedVec3 direction = direction;
    public readonly Fixed momentum = momentum;

    /// In seconds.
    public readonly Fixed time = time;

    public bool IsValid => momentum > 0 && time > 0;
}

/// Shoves everybody away from its centre.
public readonly struct PushSource(FixedVec3 center, Fixed momentum, Fixed time)
{
    public readonly FixedVec3 center = center;
    public readonly Fixed momentum = momentum;

    /// In seconds.
    public readonly Fixed time = time;
}
