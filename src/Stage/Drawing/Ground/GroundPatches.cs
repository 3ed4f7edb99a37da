using System.Numerics;

namespace Cairnfall.Stage;

// PERF: in software a discarded pixel costs as much as a drawn one, and the ground is half of a frame.
/// <summary>
/// Meshes that cover only the parts of a ground picture where each shader has something to draw. Their x and z are units from the
/// picture's near left corner; y is -1 on its near edge and 1 on its far edge, which the vertex shader may pull outwards.
/// </summary>
internal sealed class GroundPatches
{
    /// <summary>The side of a tile, in texels.</summary>
    private const int Tile = 8;

    /// <summary>How far quads overlap, in units. Rows of tiles share no corners, so cracks would show between them.</summary>
    private const float Overlap = 0.02f;

    /// <summary>The channels' values from which the shaders draw water and paving, with a margin for rounding.</summary>
    private const byte Wet = 126, Dry = 129, Stone = 124;

    private readonly int width, height;
    private readonly Vector2 texel;
    private readonly Kinds[,] tiles;

    /// <summary>`texel` is the size of one in units.</summary>
    public GroundPatches(byte[] pixels, int width, int height, Vector2 texel)
    {
        (this.width, this.height) = (width, height);
        this.texel = texel;
        tiles = new Kinds[(height + Tile - 1) / Tile, (width + Tile - 1) / Tile];
        for (var row = 0; row < tiles.GetLength(0); row++)
        {
            for (var column = 0; column < tiles.GetLength(1); column++)
                tiles[row, column] = KindsIn(pixels, column, row);
        }
        Land = Cover(kinds => (kinds & (Kinds.Land | Kinds.Paving)) == Kinds.Land);
        Paved = Cover(kinds => kinds.HasFlag(Kinds.Land | Kinds.Paving));
        Water = Cover(kinds => kinds.HasFlag(Kinds.Water));
    }

    [Flags]
    private enum Kinds : byte { Land = 1, Paving = 2, Water = 4 }

    /// <summary>Land without paving; null if there is none.</summary>
    public Shape? Land { get; }

    /// <summary>Land with paving; null if there is none.</summary>
    public Shape? Paved { get; }

    /// <summary>Null if there is none.</summary>
    public Shape? Water { get; }

    /// <summary>Includes the texels around the tile, which the filter mixes in.</summary>
    private Kinds KindsIn(byte[] pixels, int column, int row)
    {
        Kinds kinds = 0;
        for (var y = Math.Max(0, row * Tile - 1); y <= Math.Min(height - 1, (row + 1) * Tile); y++)
        {
            for (var x = Math.Max(0, column * Tile - 1); x <= Math.Min(width - 1, (column + 1) * Tile); x++)
            {
                var (water, paving) = (pixels[(y * width + x) * 4 + 1], pixels[(y * width + x) * 4 + 3]);
                kinds |= (water <= Dry ? Kinds.Land : 0) | (water >= Wet ? Kinds.Water : 0) | (paving >= Stone ? Kinds.Paving : 0);
            }
        }
        return kinds;
    }

    /// <summary>One quad for each run of wanted tiles in a row.</summary>
    private Shape? Cover(Func<Kinds, bool> isWanted)
    {
        var corners = new List<Vertex>();
        for (var row = 0; row < tiles.GetLength(0); row++)
        {
            for (var column = 0; column < tiles.GetLength(1); column++)
            {
                var first = column;
                while (column < tiles.GetLength(1) && isWanted(tiles[row, column]))
                    column++;
                if (column > first)
                    corners.AddRange(At(first, row, 0, 0), At(column, row, 1, 0), At(column, row + 1, 1, 1), At(first, row + 1, 0, 1));
            }
        }
        var triangles = Enumerable.Range(0, corners.Count / 4).SelectMany(quad => Square.Shape.Triangles.Select(at => 4 * quad + at));
        return corners.Count == 0 ? null : new Shape([.. corners], [.. triangles.Select(at => checked((ushort)at))]);
    }

    private Vertex At(int column, int row, int right, int far) => new()
    {
        Position = new Vector3(
            Math.Min(column * Tile, width) * texel.X + right * Overlap,
            row == 0 ? -1 : row == tiles.GetLength(0) ? 1 : 0,
            Math.Min(row * Tile, height) * texel.Y + far * Overlap),
    };
}
