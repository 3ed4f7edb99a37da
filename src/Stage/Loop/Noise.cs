namespace Cairnfall.Stage;

/// <summary>Deterministic gradient noise between 0 and 1, 0.5 on average.</summary>
public static class Noise
{
    public static float At(float x, float y)
    {
        var (left, down) = (MathF.Floor(x), MathF.Floor(y));
        var (column, row) = ((int)left, (int)down);
        var (u, v) = (x - left, y - down);
        var lower = float.Lerp(Slope(column, row, u, v), Slope(column + 1, row, u - 1, v), Soften(u));
        var upper = float.Lerp(Slope(column, row + 1, u, v - 1), Slope(column + 1, row + 1, u - 1, v - 1), Soften(u));
        return Math.Clamp(0.5f + 0.7f * float.Lerp(lower, upper, Soften(v)), 0, 1);
    }

    /// <summary>Each grid corner has its own pseudo-random gradient.</summary>
    private static float Slope(int column, int row, float u, float v)
    {
        var mixed = unchecked((uint)column * 0x9E3779B1u ^ (uint)row * 0x85EBCA77u);
        mixed = (mixed ^ (mixed >> 15)) * 0x2C1B3C6Du;
        var (sin, cos) = MathF.SinCos((mixed >> 8) * (MathF.Tau / (1 << 24)));
        return cos * u + sin * v;
    }

    private static float Soften(float t) => t * t * t * (t * (t * 6 - 15) + 10);
}
