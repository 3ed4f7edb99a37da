using System.Numerics;

namespace Cairnfall.Stage;

// PERF: software rendering compiles every shader anew for a texture with a side that is a power of two.
/// <summary>Chooses the size of a texture whose exact number of texels does not matter.</summary>
internal static class TextureSize
{
    public static Vector2 Near(Vector2 wanted) => new(Side((int)wanted.X), Side((int)wanted.Y));

    private static int Side(int wanted) => wanted <= 2 ? 3 : int.IsPow2(wanted) ? wanted + 1 : wanted;
}
