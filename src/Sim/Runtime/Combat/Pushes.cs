namespace Cairnfall.Sim;

/// <summary>A push in one direction, which need not be normalised.</summary>
public readonly struct PushEffectData(FixedVec3 direction, Fixed momentum, Fixed time)
{
    public readonly FixedVec3 direction = direction;
    public readonly Fixed momentum = momentum;

    /// <summary>In seconds.</summary>
    public readonly Fixed time = time;

    public bool IsValid => momentum > 0 && time > 0;
}

/// <summary>A push away from a centre.</summary>
public readonly struct PushSource(FixedVec3 center, Fixed momentum, Fixed time)
{
    public readonly FixedVec3 center = center;
    public readonly Fixed momentum = momentum;

    /// <summary>In seconds.</summary>
    public readonly Fixed time = time;
}
