using System.Numerics;
using System.Runtime.CompilerServices;

namespace Cairnfall.Stage;

/// <summary>Signed distance functions of simple shapes and the operations that combine them, for icons.</summary>
public static class Shapes
{
    /// <summary>The corner rounding that all icons share.</summary>
    private const float Softness = 0.05f;

    public static float Disc(Vector2 p, float x, float y, float radius) => (p - new Vector2(x, y)).Length() - radius;

    public static float Ring(Vector2 p, float x, float y, float radius, float thickness)
        => MathF.Abs(Disc(p, x, y, radius)) - thickness / 2;

    public static float Box(Vector2 p, float x, float y, float halfWidth, float halfHeight, float round = Softness)
    {
        var q = Vector2.Abs(p - new Vector2(x, y)) - new Vector2(halfWidth - round, halfHeight - round);
        return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - round;
    }

    public static float Line(Vector2 p, float x0, float y0, float x1, float y1, float thickness)
        => ToSegment(p, new(x0, y0), new(x1, y1)) - thickness / 2;

    /// <summary>Corners as x, y, x, y … in hundredths, with slightly rounded tips.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Polygon(Vector2 p, ReadOnlySpan<int> corners)
    {
        var (nearest, inside) = (float.MaxValue, false);
        for (int i = 0, j = corners.Length - 2; i < corners.Length; j = i, i += 2)
        {
            Vector2 a = new Vector2(corners[i], corners[i + 1]) / 100, b = new Vector2(corners[j], corners[j + 1]) / 100;
            nearest = MathF.Min(nearest, ToSegment(p, a, b));
            if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X)
                inside = !inside;
        }
        return (inside ? -nearest : nearest) - Softness;
    }

    public static float Join(params ReadOnlySpan<float> shapes)
    {
        var nearest = float.MaxValue;
        foreach (var shape in shapes)
            nearest = MathF.Min(nearest, shape);
        return nearest;
    }

    public static float Cut(float from, float away) => MathF.Max(from, -away);

    /// <summary>A line cut into the shape, this far inside its edge.</summary>
    public static float Groove(float shape, float depth = 0.2f, float width = 0.09f) => Cut(shape, MathF.Abs(shape + depth) - width / 2);

    /// <summary>Makes the left half of a shape the mirror image of its right one.</summary>
    public static Vector2 Mirror(Vector2 p) => new(MathF.Abs(p.X), p.Y);

    public static Vector2 Turn(Vector2 p, float degrees) => Vector2.Transform(p, Matrix3x2.CreateRotation(-degrees * MathF.PI / 180));

    /// <summary>Repeats a shape around the centre: returns p in the space of the first copy.</summary>
    public static Vector2 Around(Vector2 p, int copies)
    {
        var part = MathF.Tau / copies;
        var angle = MathF.Atan2(p.X, -p.Y);
        angle -= MathF.Round(angle / part) * part;
        return p.Length() * new Vector2(MathF.Sin(angle), -MathF.Cos(angle));
    }

    private static float ToSegment(Vector2 p, Vector2 a, Vector2 b)
    {
        var (along, from) = (b - a, p - a);
        return (from - along * Math.Clamp(Vector2.Dot(from, along) / along.LengthSquared(), 0, 1)).Length();
    }
}
