using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Evaluates a LineRenderer's curve, from 0 to 1.</summary>
internal static class LinePath
{
    public const int Steps = 18;

    public static Vector3 At(LineRenderer line, float share)
    {
        var points = line.Points;
        var at = share * (points.Length - 1);
        var from = Math.Min((int)at, points.Length - 2);
        return Bend(points, from, at - from);
    }

    private static Vector3 Bend(Vector3[] points, int from, float part)
    {
        var (a, b, c, d) = (points[Math.Max(0, from - 1)], points[from], points[from + 1], points[Math.Min(points.Length - 1, from + 2)]);
        var (second, third) = (2 * a - 5 * b + 4 * c - d, 3 * b - a - 3 * c + d);
        return 0.5f * (2 * b + (c - a) * part + second * (part * part) + third * (part * part * part));
    }

    /// <summary>How far a bolt's corner lies to the side, in units. Corners alternate; image index and x offset vary the zigzag.</summary>
    public static float Zigzag(LineRenderer line, int corner)
    {
        var (picture, offset) = (line.Input(MaterialInput.ImageIndex, 0), line.Input(MaterialInput.XOffset, 0) * 50);
        var side = (corner + (int)picture) % 2 == 0 ? 1 : -1;
        return side * line.Input(MaterialInput.FadeValue, 0.5f) * (0.1f + 0.8f * Hills.At(corner * 1.7f + offset, picture * 9));
    }
}
