using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The cells of a module as they are shown, with the country on both sides. Its first and last row are water but for the doorway,
/// so any two modules meet on a causeway. Walkable cells are those of the plan. `Edge` counts as `Water`.
/// </summary>
internal sealed class Landscape
{
    /// <summary>Columns of country on each side of the plan.</summary>
    public const int Beyond = 7;

    private readonly CellKind[,] cells;
    private readonly HashSet<(int Column, int Row)> taken = [];
    private readonly int columns, rows;

    public Landscape(ModulePlan plan, SceneryLook look, int seed)
    {
        columns = plan.Columns;
        rows = plan.Rows;
        cells = new CellKind[columns + 2 * Beyond, rows];
        foreach (var (column, row) in Cells)
        {
            var kind = column < 0 || column >= columns ? Outside(plan, look, column, row, seed) : plan[column, row];
            if (kind >= CellKind.Water && IsCoast(look, column, row, seed))
                kind = CellKind.Cliff;
            if (row == 0 || row == rows - 1)
                kind = kind < CellKind.Water ? CellKind.Planks : CellKind.Water;
            if (kind == CellKind.Cliff && (row == 1 || row == rows - 2) && IsCove(plan, column, row, seed))
                kind = CellKind.Water;
            cells[column + Beyond, row] = kind == CellKind.Edge ? CellKind.Water : kind;
        }
    }

    /// <summary>Row by row from the near end; columns are those of the plan, so the first are negative.</summary>
    public IEnumerable<(int Column, int Row)> Cells
        => Enumerable.Range(0, rows).SelectMany(row => Enumerable.Range(-Beyond, columns + 2 * Beyond).Select(column => (column, row)));

    /// <summary>Cells farther out repeat the nearest one.</summary>
    public CellKind this[int column, int row]
        => cells[Math.Clamp(column + Beyond, 0, columns + 2 * Beyond - 1), Math.Clamp(row, 0, rows - 1)];

    public bool IsWater(int column, int row) => this[column, row] == CellKind.Water;

    /// <summary>Whether a landmark stands on the cell.</summary>
    public bool IsTaken(int column, int row) => taken.Contains((column, row));

    /// <summary>Makes land of single cells of water among walls and landmarks: they would look like drains.</summary>
    public void FillHoles()
    {
        foreach (var (column, row) in Cells)
        {
            CellKind[] around = [this[column - 1, row], this[column + 1, row], this[column, row - 1], this[column, row + 1]];
            if (IsWater(column, row) && !around.Contains(CellKind.Water)
                && around.Count(kind => kind is CellKind.Cliff or CellKind.Boulder or CellKind.Fence) > 2)
                cells[column + Beyond, row] = CellKind.Cliff;
        }
    }

    /// <summary>Reserves a cell for a landmark, and makes it land unless the landmark floats.</summary>
    public void Take(int column, int row, bool floats)
    {
        taken.Add((column, row));
        if (!floats)
            cells[column + Beyond, row] = CellKind.Cliff;
    }

    /// <summary>Coves break up the straight shores at both ends. They stay clear of the doorways and of a start's ground.</summary>
    private static bool IsCove(ModulePlan plan, int column, int row, int seed)
        => plan.Type != ModuleTypeEnum.Start && Noise.At(column * 0.31f + seed, row + 0.5f) > 0.5f
            && Math.Abs(2 * column + 1 - plan.Columns - (row == 1 ? plan.Entrance.X : plan.Exit.X)) > 4;

    /// <summary>Whether the coast covers this cell of the plan's water. It reaches farther into the water towards the far end.</summary>
    private bool IsCoast(SceneryLook look, int column, int row, int seed)
    {
        var away = look.Coast < 0 ? column : columns - 1 - column;
        return look.Coast != 0 && row > 2 && away < 0.3f * row - 1.6f + 2 * Noise.At(row * 0.4f + seed, look.Coast + 0.5f);
    }

    private static CellKind Outside(ModulePlan plan, SceneryLook look, int column, int row, int seed)
    {
        var (edge, away) = column < 0 ? (0, -column) : (plan.Columns - 1, column - plan.Columns + 1);
        var wander = Math.Clamp(2 * Noise.At(row * 0.27f + seed, edge + 0.5f) - 0.5f, 0, 1);
        var isJoined = plan[edge, row] == CellKind.Cliff;
        if (look.IsAloft)
            return isJoined && away <= 1 + 3 * wander ? CellKind.Cliff : CellKind.Water;
        return isJoined || away > look.FarBank * (0.5f + wander) ? CellKind.Cliff : CellKind.Water;
    }
}
