using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Builds what is under the edge of a module above the clouds: rock, the piers of causeways, and islets.</summary>
internal static class ModuleCliffs
{
    public static void Hang(ModuleBed bed)
    {
        foreach (var (column, row) in bed.Land.Cells)
        {
            if (bed.Land.IsWater(column, row))
                Float(bed, column, row);
            else if (bed.Land.IsWater(column, row - 1) || bed.Land.IsWater(column - 1, row) || bed.Land.IsWater(column + 1, row))
                Support(bed, column, row);
        }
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
}
