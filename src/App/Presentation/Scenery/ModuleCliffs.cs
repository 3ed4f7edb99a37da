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
        var isBuilt = bed[column, row] == CellKind.Planks
            || (bed[column, row] == CellKind.Boulder && bed.IsBeside(CellKind.Planks, column, row));
        var middle = bed.MiddleOf(column, row);
        if (!isBuilt)
            bed.Stand(bed.OneOf(bed.Look.Undersides), middle, bed.Between(0, 360));
        // In a pit a pair of piers would look like spectacles. Rock must reach the straight edge of the paving.
        else if (bed.Plan.Type != ModuleTypeEnum.Rune && IsPit(bed, column, row - 1))
            bed.Stand(bed.OneOf(bed.Look.Undersides), middle - 0.2f * Vector3.UnitZ, bed.Between(0, 360), 1.15f);
        else
            bed.Stand(bed.Look.Pier, middle, 0);
    }

    private static void Float(ModuleBed bed, int column, int row)
    {
        var isOpen = bed.Land.IsWater(column - 1, row) && bed.Land.IsWater(column + 1, row) && bed.Land.IsWater(column, row + 1);
        // In a pit between two ways an islet would look like a stepping stone.
        if (isOpen && !IsPit(bed, column, row) && row > 1 && bed.Happens(3))
            bed.Stand(bed.OneOf(bed.Look.Islets), bed.MiddleOf(column, row) - Vector3.UnitY * bed.Between(3, 6),
                bed.Between(-30, 30), 0.7f);
    }

    private static bool IsPit(ModuleBed bed, int column, int row)
        => column >= 0 && column < bed.Plan.Columns && row >= 0 && bed.Plan[column, row] == CellKind.Water;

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
