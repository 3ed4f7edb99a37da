using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// Builds the impassable border: a cut hedge along the open cells, then bushes and trees. Scenery between the camera and an open
/// cell stays low, so that it hides no character.
internal static class ModuleHedges
{
    /// Extra cells of border beside the plan, and before and behind it where the chain ends.
    private const int Beyond = 6;

    /// How many cells behind it a tree hides from the camera.
    private const int Shade = 3;

    /// One hedge cell in this many holds a wayside prop; never two close together.
    private const int Waysides = 13;

    public static void Plant(ModuleBed bed)
    {
        var plan = bed.Plan;
        var first = bed.Chain.IsFirst && !bed.IsLanding ? -Beyond : 0;
        for (var row = first; row < plan.Rows + (bed.Chain.IsLast ? Beyond : 0); row++)
        {
            for (var column = -Beyond; column < plan.Columns + Beyond; column++)
            {
                if (bed[column, row] == CellKind.Cliff && !ModuleLanding.IsWayToBoat(bed, column, row))
                    Plant(bed, column, row);
            }
        }
    }

    private static void Plant(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        var hides = Hides(bed, column, row);
        if (IsOpenWithin(bed, column, row, 1))
        {
            if ((5 * column + 2 * row + bed.Plan.Rows) % Waysides == 0 && IsBesideWay(bed, column, row))
                bed.Stand(bed.OneOf(bed.Look.Wayside), middle, bed.Between(-20, 20));
            else
                bed.Stand(Hedge(bed, column, row), middle, 90 * bed.Luck.Next(4));
        }
        else if (hides)
            bed.Stand(bed.OneOf(bed.Look.Scrub), bed.Near(middle, 0.15f), bed.Between(0, 360), bed.Between(0.95f, 1.1f));
        else
        {
            bed.Stand(bed.OneOf(bed.Look.Thickets), bed.Near(middle, 0.2f), bed.Between(0, 360), bed.Between(0.9f, 1.15f));
            if (!IsOpenWithin(bed, column, row, 2) && (column + 2 * row) % 3 == 0)
                bed.Stand(bed.OneOf(bed.Look.Trees), bed.Near(middle, 0.7f), bed.Between(0, 360), bed.Between(1, 1.3f));
        }
    }

    /// Blossoms and berries come in patches.
    private static Stage.Model Hedge(ModuleBed bed, int column, int row)
    {
        var patch = MathF.Sin(column * 1.1f + row * 0.45f) + MathF.Sin(row * 0.9f - column * 0.3f);
        return patch > 1.1f && bed.Look.Blooming.Length > 0
            ? bed.Look.Blooming[Math.Abs(column / 4 + row / 5) % bed.Look.Blooming.Length]
            : bed.OneOf(bed.Look.Hedge);
    }

    /// Whether the cell has grass before or beside it, no path beside it and no open cell behind it.
    private static bool IsBesideWay(ModuleBed bed, int column, int row)
        => !bed.IsOpen(column, row + 1) && !bed.IsOpen(column, row + 2)
            && bed[column - 1, row] != CellKind.Path && bed[column + 1, row] != CellKind.Path
            && (bed[column, row - 1] == CellKind.Grass || bed[column - 1, row] == CellKind.Grass || bed[column + 1, row] == CellKind.Grass);

    private static bool IsOpenWithin(ModuleBed bed, int column, int row, int cells)
    {
        for (var x = column - cells; x <= column + cells; x++)
        {
            for (var z = row - cells; z <= row + cells; z++)
            {
                if (bed.IsOpen(x, z))
                    return true;
            }
        }
        return false;
    }

    private static bool Hides(ModuleBed bed, int column, int row)
    {
        for (var behind = row + 1; behind <= row + Shade; behind++)
        {
            if (bed.IsOpen(column, behind) || bed.IsOpen(column - 1, behind) || bed.IsOpen(column + 1, behind))
                return true;
        }
        return false;
    }
}
