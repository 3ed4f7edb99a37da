using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// Measures the distance to walls all around, a few directions in each tick.
public struct WallSensorComponent : IComponent
{
    public int mask;
    public Fixed visionRadius;

    /// How much of the way is free in each direction, 0 to 1.
    public WallDistances hits;
    public WallQueries raycastsPerFrame;

    /// The direction whose result is read next.
    public int currentArrayIndex;
}

[InlineArray(Length)]
public struct WallDistances
{
    public const int Length = 60;

    private Fixed first;
}

[InlineArray(Length)]
public struct WallQueries
{
    public const int Length = 6;

    private PhysicQueryIndex first;
}
