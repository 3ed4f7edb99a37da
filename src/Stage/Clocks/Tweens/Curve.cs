namespace Cairnfall.Stage;

/// <summary>A smooth curve through authored points; it may leave 0..1 between them. `curve.At` is an ease.</summary>
public sealed class Curve(params (float T, float Value)[] points)
{
    /// <summary>Constant before the first point and after the last.</summary>
    public float At(float t)
    {
        var next = 0;
        while (next < points.Length && points[next].T <= t)
            next++;
        if (next == 0)
            return points[0].Value;
        if (next == points.Length)
            return points[^1].Value;
        var (from, to) = (points[next - 1], points[next]);
        var length = to.T - from.T;
        var s = (t - from.T) / length;
        return from.Value * (1 + 2 * s) * (1 - s) * (1 - s) + to.Value * s * s * (3 - 2 * s)
            + length * s * (1 - s) * ((1 - s) * Slope(next - 1) - s * Slope(next));
    }

    private float Slope(int at)
    {
        var (left, right) = (points[Math.Max(at - 1, 0)], points[Math.Min(at + 1, points.Length - 1)]);
        return (right.Value - left.Value) / (right.T - left.T);
    }
}
