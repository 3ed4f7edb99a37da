using System.Numerics;

namespace Cairnfall.Stage;

/// Evaluates a LineRenderer's curve, from 0 to 1.
internal static class LinePath
{
    public const int Steps = 18;

    public static Vector3 At(LineRenderer line, float share)
    {
        var points = line.Points;
        var at = share * (points.Length - 1);
        var from = Math.Min((int)at, points.Length - 2);
        var bend = Bend(points, from, at - from);
        return line.IsBolt && share is > 0 and < 1 ? bend + Jump(line, share) : bend;
    }

    private static Vector3 Bend(Vector3[] points, int from, float part)
    {
        var (a, b, c, d) = (points[Math.Max(0, from - 1)], points[from], points[from + 1], points[Math.Min(points.Length - 1, from + 2)]);
        var (second, third) = (2 * a - 5 * b + 4 * c - d, 3 * b - a - 3 * c + d);
        return 0.5f * (2 * b + (c - a) * part + second * (part * part) + third * (part * part * part));
    }

    /// A bolt's zigzag offset, different for each image index and x offset.
    private static Vector3 Jump(LineRenderer line, float share)
    {
        var (picture, offset) = (line.Input(MaterialInput.ImageIndex, 0), line.Input(MaterialInput.XOffset, 0) * 50);
        var ragged = line.Input(MaterialInput.FadeValue, 0.5f) * 0.9f;
        var step = share * Steps;
        return ragged * new Vector3(Side(1), Side(4), Side(7));

        float Side(int row) => Hills.At(step + offset, picture * 9 + row) - 0.5f;
    }
}
