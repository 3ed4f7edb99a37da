using System.Runtime.CompilerServices;

namespace Cairnfall.Stage;

/// <summary>Turns a glyph's bitmap into a signed distance field.</summary>
internal static class GlyphBaker
{
    /// <summary>Bitmap pixels per atlas pixel, along each axis.</summary>
    public const int Fine = 2;

    private const int Reach = Atlas.Spread * Fine;

    public static Cell Place(int width, int height) => Atlas.Place(width / Fine + 2 * Atlas.Padding, height / Fine + 2 * Atlas.Padding);

    /// <summary>`ink` is each pixel's coverage, 0 to 255.</summary>
    public static void Bake(ReadOnlySpan<byte> ink, int width, int height, Cell cell)
    {
        var padding = Atlas.Padding * Fine;
        var (wide, high) = (width + 2 * padding, height + 2 * padding);
        var cover = new byte[wide * high];
        for (var y = 0; y < height; y++)
            ink.Slice(y * width, width).CopyTo(cover.AsSpan((y + padding) * wide + padding));

        var (toInk, toPaper) = (Vertical(cover, wide, high, 0), Vertical(cover, wide, high, 255));
        for (var y = 0; y < cell.Height; y++)
        {
            for (var x = 0; x < cell.Width; x++)
            {
                var inside = cover[(y * Fine + 1) * wide + x * Fine + 1] > 127;
                var distance = Nearest(cover, inside ? toPaper : toInk, wide, x * Fine + 1, y * Fine + 1, inside);
                Atlas.Pixels[(cell.Y + y) * Atlas.Width + cell.X + x] = Atlas.Code((inside ? distance : -distance) / Fine);
            }
        }
    }

    // PERF: these two loops run for a million pixels before the first frame, too early for the usual second compilation.
    /// <summary>For every pixel, the distance in rows to the nearest pixel of its column that differs from the given level.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static sbyte[] Vertical(byte[] cover, int wide, int high, byte level)
    {
        var rows = new sbyte[cover.Length];
        for (var x = 0; x < wide; x++)
        {
            var last = -Reach - 1;
            for (var y = 0; y < high; y++)
            {
                if (cover[y * wide + x] != level)
                    last = y;
                rows[y * wide + x] = (sbyte)Math.Max(last - y, -Reach - 1);
            }
            last = high + Reach;
            for (var y = high - 1; y >= 0; y--)
            {
                if (cover[y * wide + x] != level)
                    last = y;
                if (last - y < -rows[y * wide + x])
                    rows[y * wide + x] = (sbyte)(last - y);
            }
        }
        return rows;
    }

    /// <summary>The distance from a pixel to the glyph's edge, in bitmap pixels. Its coverage tells where in it the edge runs.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float Nearest(byte[] cover, sbyte[] rows, int wide, int x, int y, bool inside)
    {
        float best = Reach;
        for (var across = 0; Math.Abs(across) <= best + 1; across = across > 0 ? -across : 1 - across)
        {
            if (x + across < 0 || x + across >= wide)
                continue;
            var down = rows[y * wide + x + across];
            if (Math.Abs((int)down) > MathF.Min(best + 1, Reach))
                continue;
            var covered = cover[(y + down) * wide + x + across] / 255f;
            var distance = MathF.Sqrt(across * across + down * down) + 0.5f - (inside ? 1 - covered : covered);
            best = MathF.Min(best, distance);
        }
        return best;
    }
}
