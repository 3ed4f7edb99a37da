using Cairnfall.Sim;

namespace Cairnfall.App;

/// What nobody can walk through: a hedge along the cells that heroes reach, trees behind it. Towards the camera everything
/// stays low, so that nobody is hidden.
internal static class ModuleHedges
{
    /// In cells, beside the picture, and before and behind it where the chain ends.
    private const int Beyond = 7;

    /// A tree covers so many cells behind it.
    private const int Shade = 3;

    private const float TreesOfTen = 5.5f;

    public static void Plant(ModuleBed bed, ChainPlace place)
    {
        var plan = bed.Plan;
        for (var row = place.IsFirst ? -Beyond : 0; row < plan.Rows + (place.IsLast ? Beyond : 0); row++)
        {
            for (var column = -Beyond; column < plan.Columns + Beyond; column++)
            {
                if (bed[column, row] == CellKind.Cliff)
                    Plant(bed, column, row);
            }
        }
    }

    private static void Plant(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        if (IsReached(bed, column, row))
        {
            bed.Stand(bed.OneOf(bed.Look.Hedge), bed.Near(middle, 0.15f), bed.Between(0, 360), bed.Between(1.35f, 1.6f));
            bed.Stand(bed.OneOf(bed.Look.Hedge), bed.Near(middle, 0.8f), bed.Between(0, 360), bed.Between(0.9f, 1.2f));
        }
        else if (!Hides(bed, column, row) && bed.Between(0, 10) < TreesOfTen)
            bed.Stand(bed.OneOf(bed.Look.Trees), bed.Near(middle, 0.5f), bed.Between(0, 360), bed.Between(0.9f, 1.25f));
        else if (bed.Between(0, 10) < TreesOfTen)
            bed.Stand(bed.OneOf(bed.Look.Hedge), bed.Near(middle, 0.8f), bed.Between(0, 360), bed.Between(1, 1.5f));
    }

    /// Somebody can stand next to it.
    private static bool IsReached(ModuleBed bed, int column, int row)
    {
        for (var x = column - 1; x <= column + 1; x++)
        {
            for (var z = row - 1; z <= row + 1; z++)
            {
                if (bed.IsWalkable(x, z))
                    return true;
            }
        }
        return false;
    }

    private static bool Hides(ModuleBed bed, int column, int row)
    {
        for (var behind = row + 1; behind <= row + Shade; behind++)
        {
            if (bed.IsWalkable(column, behind) || bed.IsWalkable(column - 1, behind) || bed.IsWalkable(column + 1, behind))
                return true;
        }
        return false;
    }
}
