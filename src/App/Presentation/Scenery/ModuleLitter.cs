using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Scatters flowers, stones and leaves below knee height: many along walls and shores, few where fights happen.</summary>
internal static class ModuleLitter
{
    private const int MostInGroup = 5;

    /// <summary>About how far from a cell's border the plants along it grow, in units.</summary>
    private const float Verge = 0.3f;

    private static readonly (int Right, int Far)[]
        Sides = [(1, 0), (-1, 0), (0, 1), (0, -1)], Corners = [(1, 1), (-1, 1), (1, -1), (-1, -1)];

    public static void Sow(ModuleBed bed)
    {
        foreach (var (column, row) in bed.Land.Cells.Except(bed.Occupied))
        {
            if (bed[column, row] == CellKind.Grass)
                SowGrass(bed, column, row);
            else if (bed[column, row] == CellKind.Path && bed.Happens(35))
                bed.Sow(bed.Look.OnPath, bed.Near(bed.MiddleOf(column, row), 0.6f));
            else if (bed.Land.IsWater(column, row) && !bed.Land.IsTaken(column, row) && !SowBank(bed, column, row) && !bed.Look.IsAloft)
                SowWater(bed, column, row);
        }
    }

    /// <summary>Places things in the rounded corners of ponds and pits, to show that nobody can walk there.</summary>
    private static bool SowBank(ModuleBed bed, int column, int row)
    {
        if (row == 0 || row == bed.Plan.Rows - 1)
            return false;
        foreach (var (right, far) in Corners)
        {
            if (!IsShore(bed, column + right, row) || !IsShore(bed, column, row + far) || !bed.Happens(42))
                continue;
            var place = bed.Near(bed.MiddleOf(column, row) + new Vector3(right * 0.45f, 0, far > 0 ? 0.25f : -0.5f), 0.2f);
            // Two would stand in each other.
            if (bed.TryStand(bed.OneOf(bed.Look.Banks), place, bed.Between(0, 360), bed.Between(0.8f, 1.15f)))
                return true;
        }
        return false;
    }

    private static bool IsShore(ModuleBed bed, int column, int row)
        => bed[column, row] is CellKind.Grass or CellKind.Path or CellKind.Cliff && !bed.Land.IsTaken(column, row);

    private static void SowGrass(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        foreach (var (right, far) in Sides)
        {
            var (outward, along) = (new Vector3(right, 0, far), new Vector3(far, 0, right));
            var next = bed[column + right, row + far];
            if (next > CellKind.Planks && bed.Happens(next == CellKind.Water ? 35 : 55))
            {
                var kind = bed.OneOf(bed.Look.Verge);
                var inset = next == CellKind.Water ? 2 * Verge : Verge;
                for (var left = bed.Luck.Next(1, 4); left > 0; left--)
                    bed.Sow(kind, middle + outward * (1 - inset * bed.Between(0.7f, 1.6f)) + along * bed.Between(-0.7f, 0.7f));
            }
            else if (next == CellKind.Path && bed.Happens(20))
                bed.Sow(Litter.Pebbles, middle + outward * bed.Between(0.5f, 0.8f) + along * bed.Between(-0.8f, 0.8f));
        }
        if (bed.IsPaved(column, row) || !bed.Happens(bed.Look.Blossom))
            return;
        var flower = bed.OneOf(bed.Look.Flowers);
        for (var left = bed.Luck.Next(1, MostInGroup + 1); left > 0; left--)
            bed.Sow(flower, bed.Near(middle, 0.7f));
    }

    private static bool IsOpen(ModuleBed bed, int column, int row)
        => Sides.All(side => bed.Land.IsWater(column + side.Right, row + side.Far));

    private static void SowWater(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        // The clouds of a neighbouring module may lie on the first and the last row.
        if (row > 0 && row < bed.Plan.Rows - 1 && bed.Happens(bed.Look.Flotsam))
        {
            // The bank on the far side covers part of a cell.
            bed.Sow(bed.OneOf(bed.Look.Afloat), bed.Near(middle - 0.22f * Vector3.UnitZ, IsOpen(bed, column, row) ? 0.4f : 0.08f));
            return;
        }
        foreach (var (right, far) in Sides)
        {
            if (bed[column + right, row + far] is CellKind.Grass or CellKind.Cliff && bed.Happens(34))
                bed.Sow(Shore.Reeds, middle + new Vector3(right, 0, far) * 0.62f + new Vector3(far, 0, right) * bed.Between(-0.6f, 0.6f));
        }
    }
}
