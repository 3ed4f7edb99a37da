namespace Cairnfall.Sim;

/// A push in one direction, which need not be normalised.
public readonly struct PushEffectData(FixedVec3 direction, Fixed momentum, Fixed time)
{
    public readonly FixedVec3 direction = direction;
    public readonly Fixed momentum = momentum;

    /// In seconds.
    public readonly Fixed time = time;

    public bool IsValid => momentum > 0 && time > 0;
}

/// A push away from a centre.
public readonly struct PushSource(FixedVec3 center, Fixed momentum, Fixed time)
{
    public readonly FixedVec3 center = center;
    public readonly Fixed momentum = momentum;

    /// In seconds.
    public readonly Fixed time = time;
}
