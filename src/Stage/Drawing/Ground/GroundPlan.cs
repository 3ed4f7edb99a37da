using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// What a cell of the ground consists of. Thicket is the dark soil below dense growth, Shade the grass around a single obstacle. A row has
/// either paving or boards; boards win.
/// </summary>
public enum GroundKind : byte { Grass, Path, Paving, Water, Thicket, Boards, Shade }

public readonly record struct Tones(uint Light, uint Base, uint Shade);

/// <summary>What the ground of a module looks like. Plain data: its picture is painted by the worker.</summary>
public sealed record GroundPlan
{
    public required int Columns { get; init; }
    public required int Rows { get; init; }

    /// <summary>Row by row from the near end, left to right.</summary>
    public required GroundKind[] Cells { get; init; }

    /// <summary>The side of a cell, in units.</summary>
    public float CellSize { get; init; } = 2;

    /// <summary>Ground on both sides of the cells, in units.</summary>
    public float Margin { get; init; } = 16;

    /// <summary>Ground before the cells, in units; 0 where another module joins on.</summary>
    public float NearMargin { get; init; } = 16;

    /// <summary>Ground behind the cells, in units; 0 where another module joins on.</summary>
    public float FarMargin { get; init; } = 16;

    /// <summary>The same seed grows the same meadow. Modules in a chain share it.</summary>
    public int Seed { get; init; }

    /// <summary>How far along its chain the module begins, so that patterns go on from one module to the next.</summary>
    public float Begins { get; init; }

    /// <summary>How far the module's middle lies to the right of the chain's beginning.</summary>
    public float Aside { get; init; }

    /// <summary>Cells of water are open sky: they show clouds far below, and models under the ground's plane.</summary>
    public bool IsAloft { get; init; }

    /// <summary>How much sunlight a canopy takes from the ground outside its patches of sun, 0 to 1.</summary>
    public float Canopy { get; init; }

    public Tones Grass { get; init; } = new(0x97DA4F, 0x7CC24A, 0x5E9D3E);
    public Tones Path { get; init; } = new(0xEABB7F, 0xD9A46B, 0xA9744A);
    public Tones Paving { get; init; } = new(0xC3C6D2, 0xA4A5B1, 0x74768A);
    public Tones Boards { get; init; } = new(0xD3A066, 0xC08A50, 0x7F5232);
    public Tones Water { get; init; } = new(0x8FE3F2, 0x4DBAD8, 0x2C86AE);

    /// <summary>The grass model. Its colours are relative to the ground's.</summary>
    public Model? Tuft { get; init; }

    /// <summary>The number of tufts per square unit.</summary>
    public float Tufts { get; init; } = 2.2f;

    /// <summary>Circles without tufts, relative to the near left corner of the cells.</summary>
    public (Vector2 Middle, float Radius)[] Clearings { get; init; } = [];

    /// <summary>The width of the cells alone, without margins.</summary>
    public float Width => Columns * CellSize;

    /// <summary>The length of the cells alone, without margins.</summary>
    public float Length => Rows * CellSize;

    /// <summary>With the margins, relative to the near left corner of the cells.</summary>
    internal Area Everything => new(new Vector2(-Margin, -NearMargin), new Vector2(Width + Margin, Length + FarMargin));

    /// <summary>A bit for each row that has boards.</summary>
    internal ulong BoardRows()
    {
        var rows = 0ul;
        for (var i = 0; i < Cells.Length; i++)
            rows |= Cells[i] == GroundKind.Boards ? 1ul << i / Columns : 0;
        return rows;
    }

    internal GroundKind At(int column, int row) => Cells[IndexOf(column, row)];

    /// <summary>Cells outside the module repeat the nearest edge cell.</summary>
    internal int IndexOf(int column, int row) => Math.Clamp(row, 0, Rows - 1) * Columns + Math.Clamp(column, 0, Columns - 1);
}
