using Cairnfall.Sim;

namespace Cairnfall.App;

/// Boulders and fences, which stop people, and lanterns beside the way.
internal static class ModuleProps
{
    /// Of a hundred hedge cells beside a path.
    private const float Lanterns = 18;

    public static void Place(ModuleBed bed)
    {
        for (var row = 0; row < bed.Plan.Rows; row++)
        {
            for (var column = 0; column < bed.Plan.Columns; column++)
                Place(bed, column, row);
        }
    }

    private static void Place(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        switch (bed[column, row])
        {
            case CellKind.Boulder:
                bed.Stand(bed.OneOf(Rocks.Boulders), middle, bed.Between(0, 360), bed.Between(1, 1.1f));
                break;
            case CellKind.Fence:
                bed.Stand(Fence.Model, middle, RunsAcross(bed, column, row) ? 0 : 90);
                break;
            case CellKind.Cliff when bed[column - 1, row] == CellKind.Path && bed.Between(0, 100) < Lanterns:
                Lantern.Stand(bed.Spot("Lantern", middle));
                break;
        }
    }

    private static bool RunsAcross(ModuleBed bed, int column, int row)
        => IsFence(bed, column - 1, row) || IsFence(bed, column + 1, row)
            || !(IsFence(bed, column, row - 1) || IsFence(bed, column, row + 1));

    private static bool IsFence(ModuleBed bed, int column, int row) => bed[column, row] == CellKind.Fence;
}
