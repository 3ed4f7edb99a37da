/*
 * Blends hashed heights at whole grid points, eased by Soft so that no creases show at cell
 * borders; equal inputs give equal noise.
 */
namespace Cairnfall.Stage;

/// <summary>Deterministic smooth value noise from 0 to 1, fast enough for painting textures.</summary>
internal static class Hills
{
    public static float At(float x, float y)
    {
        // Floor, unlike a cast, keeps the shares within 0 to 1 for negative input: -0.25 gives
        // column -1 and share 0.75.
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (right, up) = (Soft(x - column), Soft(y - row));
        return float.Lerp(
            float.Lerp(Peak(column, row), Peak(column + 1, row), right),
            float.Lerp(Peak(column, row + 1), Peak(column + 1, row + 1), right), up);
    }

    public static float Soft(float share) => share * share * (3 - 2 * share);

    public static float Peak(int x, int y)
    {
        var mixed = unchecked((uint)(x * 374761393 + y * 668265263));
        mixed = unchecked((mixed ^ mixed >> 13) * 1274126177);
        return ((mixed ^ mixed >> 16) & 0xFFFF) / 65535f;
    }
}
