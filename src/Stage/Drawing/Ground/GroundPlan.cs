namespace Cairnfall.Stage;

public enum GroundKind : byte { Grass, Path, Paving, Water }

/// Light, base and shade of a surface.
public readonly record struct Tones(uint Light, uint Base, uint Shade);

/// What the ground of a module looks like. Plain data: its picture is painted by the worker.
public sealed record GroundPlan
{
    public required int Columns { get; init; }
    public required int Rows { get; init; }

    /// Row by row from the near end, left to right.
    public required GroundKind[] Cells { get; init; }

    /// Units.
    public float CellSize { get; init; } = 2;

    /// Of grass around the cells, in units.
    public float Margin { get; init; } = 16;

    /// The same seed grows the same meadow.
    public int Seed { get; init; }

    public Tones Grass { get; init; } = new(0x97DA4F, 0x7CC24A, 0x5E9D3E);
    public Tones Path { get; init; } = new(0xEABB7F, 0xD9A46B, 0xA9744A);
    public Tones Paving { get; init; } = new(0xC3C6D2, 0xA4A5B1, 0x74768A);
    public Tones Water { get; init; } = new(0x8FE3F2, 0x4DBAD8, 0x2C86AE);

    /// Width and depth of a flagstone or plank, in units.
    public (float Width, float Depth) Slab { get; init; } = (1.25f, 0.85f);

    /// A model whose colours say how much lighter or darker than the ground it is; and how many stand on a square unit.
    public Model? Tuft { get; init; }
    public float Tufts { get; init; } = 2.2f;

    public float Width => Columns * CellSize;
    public float Length => Rows * CellSize;

    /// Grass beyond the last cell; the cells at the edge go on outside if they are a path or water.
    internal GroundKind At(int column, int row)
        => Cells[Math.Clamp(row, 0, Rows - 1) * Columns + Math.Clamp(column, 0, Columns - 1)];
}
