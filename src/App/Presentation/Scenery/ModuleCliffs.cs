using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// Builds what is under the edge of a module above the clouds: rock, the piers of causeways, and cloud.
internal static class ModuleCliffs
{
    /// Units between the clouds that hide the line where the sky meets the next module's water.
    private const float CloudStep = 2.3f;

    public static void Hang(ModuleBed bed)
    {
        foreach (var (column, row) in bed.Land.Cells)
        {
            if (bed.Land.IsWater(column, row))
                Float(bed, column, row);
            else if (bed.Land.IsWater(column, row - 1) || bed.Land.IsWater(column - 1, row) || bed.Land.IsWater(column + 1, row))
                Support(bed, column, row);
        }
        Bank(bed, bed.Plan.Entrance.X, 0);
        Bank(bed, bed.Plan.Exit.X, bed.Length);
    }

    private static void Support(ModuleBed bed, int column, int row)
    {
        if (bed[column, row] == CellKind.Planks || (bed[column, row] == CellKind.Boulder && bed.IsBeside(CellKind.Planks, column, row)))
            bed.Stand(bed.Look.Pier, bed.MiddleOf(column, row), 0);
        else
            bed.Stand(bed.OneOf(bed.Look.Undersides), bed.MiddleOf(column, row), bed.Between(0, 360));
    }

    private static void Float(ModuleBed bed, int column, int row)
    {
        var isOpen = bed.Land.IsWater(column - 1, row) && bed.Land.IsWater(column + 1, row) && bed.Land.IsWater(column, row + 1);
        // In a pit between two ways an islet would look like a stepping stone.
        var isPit = column >= 0 && column < bed.Plan.Columns && bed.Plan[column, row] == CellKind.Water;
        if (isOpen && !isPit && row > 1 && bed.Happens(3))
            bed.Stand(bed.OneOf(bed.Look.Islets), bed.MiddleOf(column, row) - Vector3.UnitY * bed.Between(3, 6),
                bed.Between(-30, 30), 0.7f);
    }

    private static void Bank(ModuleBed bed, float doorway, float z)
    {
        foreach (var x in new[] { doorway - 2.9f, doorway + 2.9f })
            bed.Stand(HeightsModels.Clouds[0], new Vector3(x, 0, z), 0, 0.42f);
        for (var away = 4.4f; away < bed.Plan.Columns + 2 * Landscape.Beyond; away += CloudStep)
        {
            foreach (var x in new[] { doorway - away, doorway + away })
                bed.Stand(bed.OneOf(HeightsModels.Clouds), new Vector3(x, 0, z + bed.Between(-0.6f, 0.4f)),
                    180 * bed.Luck.Next(2), bed.Between(0.8f, away < 7 ? 1 : 1.55f));
        }
    }
}
