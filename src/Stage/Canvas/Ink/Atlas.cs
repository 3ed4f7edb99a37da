namespace Cairnfall.Stage;

/// <summary>
/// The signed distance field texture of all letters and icons, which can thus be drawn in any size and with any outline. There is
/// one per process; a window uploads it again when Version changes.
/// </summary>
internal static class Atlas
{
    public const int Width = 2048;
    public const int Height = 2048;

    /// <summary>The range of the distance field in atlas pixels, and so the widest outline.</summary>
    public const int Spread = 12;
    public const int Padding = Spread + 1;

    /// <summary>Pixels from the middle of an icon to its rim.</summary>
    public const int IconRadius = 40;

    private static readonly Lock Writing = new();
    private static int nextX = 1, nextY = 1, rowHeight;

    public static byte[] Pixels { get; } = new byte[Width * Height];

    /// <summary>Grows with every change of the pixels.</summary>
    public static int Version { get; private set; }

    public static Cell CellOf(Icon icon) => icon.Cell ?? Bake(icon);

    /// <summary>Allocates a cell of this size, padding included.</summary>
    public static Cell Place(int width, int height)
    {
        lock (Writing)
        {
            if (nextX + width >= Width)
                (nextX, nextY, rowHeight) = (1, nextY + rowHeight + 1, 0);
            if (nextY + height >= Height)
                throw new InvalidOperationException("The atlas is full: fewer icons, or a larger one.");
            var cell = new Cell(nextX, nextY, width, height);
            nextX += width + 1;
            rowHeight = Math.Max(rowHeight, height);
            Version++;
            return cell;
        }
    }

    /// <summary>Encodes a distance inside the shape, in pixels, as a byte: 128 is the edge.</summary>
    public static byte Code(float inside) => (byte)Math.Clamp(127.5f + inside * 127.5f / Spread, 0, 255);

    private static Cell Bake(Icon icon)
    {
        const int size = 2 * (IconRadius + Padding);
        lock (Writing)
        {
            if (icon.Cell is { } baked)
                return baked;
            var cell = Place(size, size);
            for (var y = 0; y < size; y++)
            {
                for (var x = 0; x < size; x++)
                {
                    var distance = icon.Distance(new((x + 0.5f - size / 2f) / IconRadius, (y + 0.5f - size / 2f) / IconRadius));
                    Pixels[(cell.Y + y) * Width + cell.X + x] = Code(-distance * IconRadius);
                }
            }
            // Again, since the main thread may have uploaded the half-baked cell meanwhile.
            Version++;
            return icon.Cell = cell;
        }
    }
}
