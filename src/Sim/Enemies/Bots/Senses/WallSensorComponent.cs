using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>Measures the distance to walls all around, a few directions in each tick.</summary>
public partial struct WallSensorComponent : IComponent, IExternalAiSensor
{
    public int mask;
    public Fixed visionRadius;

    /// <summary>How much of the way is free in each direction, 0 to 1.</summary>
    public WallDistances hits;
    public WallQueries raycastsPerFrame;

    /// <summary>The direction whose result is read next.</summary>
    public int currentArrayIndex;

    public const int Resolution = WallDistances.Length;
    public const int AngleBetweenRaycasts = 360 / Resolution;

    /// <summary>Low enough to meet fences and the banks of ponds, in units.</summary>
    private static readonly Fixed RayHeight = Fixed.Half;

    public void Initialize(Frame frame, Fixed visionRadius, int mask)
    {
        this.visionRadius = visionRadius;
        this.mask = mask;
    }

    public static FixedVec2 DirectionOf(int cell) => FixedVec2.Up.Rotated(cell * AngleBetweenRaycasts * Fixed.DegreesToRadians);

    public void PrePhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if (!frame.TryGet<SimTransform>(entityRef, out var transform))
            return;
        var start = transform.Value.Position + FixedVec3.Up * RayHeight;
        for (var ray = 0; ray < WallQueries.Length; ray++)
        {
            var end = start + DirectionOf(currentArrayIndex + ray).OnGround * visionRadius;
            raycastsPerFrame[ray].SetIndex(frame, frame.Physics.FileLine(start, end, mask, QueryFlags.All | QueryFlags.FirstOnly));
        }
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if (!raycastsPerFrame[0].IsReadyToRead(frame))
            return;
        foreach (ref var ray in (Span<PhysicQueryIndex>)raycastsPerFrame)
        {
            var walls = frame.Physics.Hits(ray.VerboseRead(frame));
            ray.Clear();
            hits[currentArrayIndex] = walls.Count > 0 ? walls[0].Share : 1;
            currentArrayIndex = (currentArrayIndex + 1) % Resolution;
        }
    }
}

[InlineArray(Length)]
public partial struct WallDistances
{
    public const int Length = 60;

    private Fixed first;
}

[InlineArray(Length)]
public partial struct WallQueries
{
    public const int Length = 6;

    private PhysicQueryIndex first;
}
