using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Places boulders, fences, the rims of bridges, and a lantern before each gate.
internal static class ModuleProps
{
    private static readonly AssetId Gate = AssetId.Of("things/gate");

    public static void Place(ModuleBed bed)
    {
        for (var row = 0; row < bed.Plan.Rows; row++)
        {
            for (var column = 0; column < bed.Plan.Columns; column++)
                Place(bed, column, row);
        }
        foreach (var thing in bed.Plan.Things)
        {
            if (AssetId.Of(thing.Template) == Gate)
                Light(bed, thing.Place.ToStage());
        }
    }

    private static void Place(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        switch (bed[column, row])
        {
            case CellKind.Boulder:
                bed.Stand(bed.OneOf(bed.Look.Cover), middle, bed.Between(0, 360), bed.Between(1, 1.1f));
                break;
            case CellKind.Fence:
                bed.Stand(Fence.Model, middle, RunsAcross(bed, column, row) ? 0 : 90);
                break;
            case CellKind.Planks:
                PlaceRims(bed, column, row);
                break;
        }
    }

    private static void PlaceRims(ModuleBed bed, int column, int row)
    {
        for (var side = 0; side < 4; side++)
        {
            var (right, far) = (side % 2 * (2 - side), (1 - side % 2) * (1 - side));
            if (bed[column + right, row + far] is CellKind.Water or CellKind.Edge)
                bed.Stand(Shore.Kerb, bed.MiddleOf(column, row) + new Vector3(right, 0, far) * 1.05f, side * 90);
        }
    }

    /// Puts a lantern in the hedge beside the gate, leaning over the path.
    private static void Light(ModuleBed bed, Vector3 gate)
    {
        var side = bed.Happens(50) ? 1 : -1;
        var lantern = Lantern.Stand(bed.Spot("Lantern", gate + new Vector3(side * 3.2f, 0, -0.75f)));
        lantern.LocalRotation = Angles.Euler(0, side > 0 ? 195 : -15, 6);
    }

    private static bool RunsAcross(ModuleBed bed, int column, int row)
        => IsFence(bed, column - 1, row) || IsFence(bed, column + 1, row)
            || !(IsFence(bed, column, row - 1) || IsFence(bed, column, row + 1));

    private static bool IsFence(ModuleBed bed, int column, int row) => bed[column, row] == CellKind.Fence;
}
