using System.Numerics;

namespace Cairnfall.App.Robot;

/// <summary>An area that the robot avoids: all within the radius of the line from Start to End. In a circle, both are equal.</summary>
internal readonly record struct Threat(Vector2 Start, Vector2 End, float Radius)
{
    /// <summary>Seconds until it hurts; 0 for what hurts already.</summary>
    public float TimeLeft { get; init; }

    public static Threat Circle(Vector2 middle, float radius) => new(middle, middle, radius);

    /// <summary>The distance from the threat's edge inwards, in units; negative outside.</summary>
    public float DepthAt(Vector2 point)
    {
        var way = End - Start;
        var along = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - Start, way) / way.LengthSquared(), 0, 1);
        return Radius - Vector2.Distance(point, Start + way * along);
    }
}
