using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// A tiling texture that all grounds share, so that ripples, clouds and patches of sun run on from one module to the next.
/// Its channels: broad noise, fine noise, heaps of round puffs, and one round spot for each of 16 by 16 cells.
/// Heaps are stored only in the range of heights where clouds have their edges: spread over all heights, a byte would show steps there.
/// </summary>
internal static class GroundPatterns
{
    public const int Size = 256;

    private static readonly Lazy<byte[]> pixels = new(Paint);

    public static byte[] Pixels => pixels.Value;

    /// <summary>Paints it now, on the calling thread.</summary>
    public static void Prepare() => _ = pixels.Value;

    private static byte[] Paint()
    {
        var painted = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            var at = new Vector2(i % Size, i / Size) / Size;
            var (broad, fine, puffs) = (Smooth(at, 6), Smooth(at, 19), Puffs(at, 16));
            var channels = 255 * new Vector4(0.7f * broad + 0.3f * Smooth(at, 13), fine, Heap(0.7f * Smooth(at, 5) + 0.3f * puffs), puffs);
            for (var channel = 0; channel < 4; channel++)
                painted[i * 4 + channel] = (byte)channels[channel];
        }
        return painted;
    }

    private static float Heap(float height) => Math.Clamp((height - 0.48f) * 5, 0, 1);

    private static float Smooth(Vector2 at, int cells)
    {
        var (column, row) = ((int)(at.X * cells), (int)(at.Y * cells));
        var (right, up) = (Hills.Soft(at.X * cells - column), Hills.Soft(at.Y * cells - row));
        return float.Lerp(
            float.Lerp(Peak(column, row, cells), Peak(column + 1, row, cells), right),
            float.Lerp(Peak(column, row + 1, cells), Peak(column + 1, row + 1, cells), right), up);
    }

    /// <summary>1 at a random point of each cell, falling off like a dome.</summary>
    private static float Puffs(Vector2 at, int cells)
    {
        var nearest = 1f;
        for (var i = 0; i < 9; i++)
        {
            var (column, row) = ((int)(at.X * cells) + i % 3 - 1, (int)(at.Y * cells) + i / 3 - 1);
            var middle = new Vector2(column + Peak(column, row, cells), row + Peak(row, column + 7, cells));
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(middle, at * cells) * 1.3f);
        }
        return 1 - nearest;
    }

    private static float Peak(int column, int row, int cells) => Hills.Peak((column + cells) % cells + 31 * cells, (row + cells) % cells);
}
