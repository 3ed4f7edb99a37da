namespace Cairnfall.Engine;

public sealed partial class SimNavMesh
{
    /// <summary>Rounding must not make a line miss a cell that it only just reaches.</summary>
    private static readonly Fixed Margin = Fixed.Ratio(1, 50);

    /// <summary>
    /// Whether the straight line between two places stays on the mesh. Ground that continues in the next module counts, and so does
    /// a line that brushes a corner.
    /// </summary>
    internal bool IsStraight(FixedVec2 from, FixedVec2 to)
    {
        // A line through a corner is tried a hair to the left of it and a hair to the right.
        var (blockedLeft, blockedRight) = (false, false);
        var (near, far) = from.Y < to.Y ? (from, to) : (to, from);
        var slope = (far.X - near.X) / (far.Y - near.Y);
        for (var row = int.Max(Row(near.Y), 0); row <= Row(far.Y) && row < GridSizeY; row++)
        {
            var (x1, x2) = Between(near, far, slope, row);
            for (var column = int.Max(Column(x1 - Margin), 0); column <= Column(x2 + Margin) && column < GridSizeX; column++)
            {
                foreach (var border in At(BorderGrid, column, row))
                {
                    var (left, right) = Blocks(Borders[border], from, to);
                    blockedLeft |= left;
                    blockedRight |= right;
                    if (blockedLeft && blockedRight)
                        return false;
                }
            }
        }
        return true;
    }

    private static (bool Left, bool Right) Blocks(in NavBorder border, FixedVec2 from, FixedVec2 to)
    {
        var (start, end) = (border.Start.XZ, border.End.XZ);
        var (startSide, endSide) = (Ground.Side(from, to, start), Ground.Side(from, to, end));
        if (startSide == 0 && endSide == 0)
        {
            // Along a border there is ground on one side only.
            var isSameWay = FixedVec2.Dot(end - start, to - from) > 0;
            return (!isSameWay, isSameWay);
        }
        if (Ground.Side(start, end, to) >= 0 || Ground.Side(start, end, from) < 0)
            return (false, false);
        return (startSide <= 0 && endSide > 0, startSide < 0 && endSide >= 0);
    }

    /// <summary>How far a line reaches to both sides within one row of the grid.</summary>
    private (Fixed Left, Fixed Right) Between(FixedVec2 near, FixedVec2 far, Fixed slope, int row)
    {
        var edge = WorldOffset.Z + (row - GridSizeY / 2) * GridNodeSize;
        var enter = edge <= near.Y ? near.X : near.X + (edge - near.Y) * slope;
        var leave = edge + GridNodeSize >= far.Y ? far.X : near.X + (edge + GridNodeSize - near.Y) * slope;
        return (Fixed.Min(enter, leave), Fixed.Max(enter, leave));
    }
}
