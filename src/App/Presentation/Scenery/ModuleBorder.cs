using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>
/// Fills the land outside the open cells: a low wall along them, then fields and undergrowth in patches, and trees where
/// they hide nothing.
/// </summary>
internal static class ModuleBorder
{
    /// <summary>Cells across a patch of one kind of growth.</summary>
    private const int Patch = 3;

    public static void Plant(ModuleBed bed)
    {
        foreach (var (column, row) in bed.Land.Cells)
        {
            if (bed[column, row] != CellKind.Cliff || bed.Land.IsTaken(column, row))
                continue;
            if (IsBesideWay(bed, column, row))
                PlantWall(bed, column, row);
            else
                PlantCountry(bed, column, row);
        }
    }

    private static void PlantWall(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        var runsAcross = IsWay(bed, column, row - 1) || IsWay(bed, column, row + 1);
        var hasLantern = bed.IsBesideGate(middle);
        if (!hasLantern && bed.Happens(26) && bed.TryStand(bed.NextInRow(bed.Look.Wayside, column, row), middle, bed.Between(-25, 25)))
            return;
        if (!hasLantern && bed.Look.Corner is { } corner && EndsHere(bed, column, row, runsAcross)
            && bed.IsNewAround(corner, column, row) && bed.IsNewInMirror(corner, column, row) && bed.Happens(60))
            bed.Stand(bed.NextInRow([corner], column, row), middle, bed.Between(-12, 12));
        else
            bed.Stand(bed.NextInRow(bed.Look.Walls, column, row), middle, (runsAcross ? 0 : 90) + 180 * bed.Luck.Next(2));
    }

    /// <summary>Whether a wall turns a corner or comes to the water.</summary>
    private static bool EndsHere(ModuleBed bed, int column, int row, bool runsAcross)
    {
        var (right, far) = runsAcross ? (1, 0) : (0, 1);
        return bed[column - right, row - far] <= CellKind.Water || bed[column + right, row + far] <= CellKind.Water;
    }

    private static void PlantCountry(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        var patch = new Random(((column + Landscape.Beyond) / Patch * 31 + row / Patch) * 7919 + bed.Plan.Rows);
        var isGrove = patch.Next(100) < bed.Look.Groves;
        if (isGrove && (column + row) % 2 == 0 && !CoversLandmark(bed, column, row)
            && bed.TryStand(bed.OneOf(bed.Look.Trees), bed.Near(middle, 0.45f), bed.Between(0, 360), bed.Between(0.85f, 1.2f)))
            return;
        if (!isGrove && IsInland(bed, column, row))
        {
            var field = bed.Look.Fields[patch.Next(bed.Look.Fields.Length)];
            if (bed.Look.IsFarmland)
                bed.Stand(field, middle, 180 * bed.Luck.Next(2));
            else
                bed.TryStand(field, bed.Near(middle, 0.5f), bed.Between(0, 360), bed.Between(0.7f, 1.15f));
        }
        else if (!isGrove || bed.Happens(55))
            bed.TryStand(bed.OneOf(bed.Look.Scrub), bed.Near(middle, 0.2f), bed.Between(0, 360), bed.Between(0.8f, 1));
    }

    private static bool CoversLandmark(ModuleBed bed, int column, int row)
        => Enumerable.Range(0, 9).Any(i => bed.Land.IsTaken(column + i % 3 - 1, row + i / 3));

    /// <summary>Whether the cell is no corner of the shore: the ground picture rounds those off.</summary>
    private static bool IsInland(ModuleBed bed, int column, int row)
        => !((bed.Land.IsWater(column - 1, row) || bed.Land.IsWater(column + 1, row))
            && (bed.Land.IsWater(column, row - 1) || bed.Land.IsWater(column, row + 1)));

    internal static bool IsBesideWay(ModuleBed bed, int column, int row)
        => IsWay(bed, column - 1, row) || IsWay(bed, column + 1, row) || IsWay(bed, column, row - 1) || IsWay(bed, column, row + 1);

    private static bool IsWay(ModuleBed bed, int column, int row) => bed[column, row] is < CellKind.Water or CellKind.Fence;
}
