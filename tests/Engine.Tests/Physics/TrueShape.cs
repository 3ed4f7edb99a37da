/*
 * Gives QueriesTest its expected answers. Nearest finds the point of the shape closest to a place;
 * Distance, Gap and Meets are all built on it.
 */
using System.Numerics;

namespace Cairnfall.Engine.Tests;

/// <summary>The reference shapes in floating point, built on the nearest point alone: slow, but obviously right.</summary>
internal readonly struct TrueShape(SimShape shape, FixedVec3 position, double yaw)
{
    /// <summary>
    /// A cylinder's offset marks its foot, so half the height leads to the middle. The offset
    /// itself is not turned: yaw spins the shape around this point.
    /// </summary>
    private readonly Vector3 middle = new(
        Real(position.X + shape.Offset.X),
        Real(position.Y + shape.Offset.Y) + (shape.Kind == ShapeKind.Cylinder ? Real(shape.Height) / 2 : 0),
        Real(position.Z + shape.Offset.Z));
    private readonly Vector3 half = shape.Kind switch
    {
        ShapeKind.Box => new(Real(shape.Extents.X), Real(shape.Extents.Y), Real(shape.Extents.Z)),
        ShapeKind.Cylinder => new(0, Real(shape.Height) / 2, 0),
        _ => default,
    };
    private readonly float radius = shape.Kind == ShapeKind.Box ? 0 : Real(shape.Radius);
    private readonly Matrix4x4 turn = Matrix4x4.CreateRotationY((float)yaw);

    public static float Real(Fixed value) => value.Raw / 65536f;
    public static Vector3 Real(FixedVec3 value) => new(Real(value.X), Real(value.Y), Real(value.Z));

    public Vector3 Nearest(Vector3 place)
    {
        // In the shape's own frame the place is clamped to the box or axis, then moved outwards by
        // up to the radius. A place inside comes back as itself, at distance 0.
        var local = Vector3.Transform(place - middle, Matrix4x4.Transpose(turn));
        var near = Vector3.Clamp(local, -half, half);
        var rest = shape.Kind == ShapeKind.Cylinder ? (local - near) with { Y = 0 } : local - near;
        if (rest.Length() is > 0 and var length)
            near += rest * Math.Min(1, radius / length);
        return Vector3.Transform(near, turn) + middle;
    }

    public float Distance(Vector3 place) => Vector3.Distance(place, Nearest(place));

    /// <summary>Walks from one to the other's nearest point and back until it gets no closer.</summary>
    public static float Gap(TrueShape a, TrueShape b)
    {
        var place = b.middle;
        // The start values only let the first round run. It ends once 20 more walks shorten the
        // gap by less than a ten-thousandth.
        for (float gap = float.MaxValue, next = gap / 2; gap > 0.0001f && next < 0.9999f * gap;)
        {
            gap = next;
            for (var i = 0; i < 20; i++)
                place = b.Nearest(a.Nearest(place));
            next = a.Distance(place);
        }
        return a.Distance(place);
    }

    /// <summary>The share of the way at which a ball touches it, or more than 1.</summary>
    public float Meets(Vector3 start, Vector3 move, float ball)
    {
        var share = 0f;
        for (var i = 0; i < 2000 && share <= 1; i++)
        {
            // The ball can travel its free distance without touching, so no step jumps over the
            // shape. The move must not have zero length.
            var free = Distance(start + move * share) - ball;
            if (free < 0.0005f)
                return share;
            share += free / move.Length();
        }
        return 2;
    }

    public override string ToString() => $"{shape.Kind} {radius} {half} turned by {yaw} at {middle}";
}
