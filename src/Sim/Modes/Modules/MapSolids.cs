namespace Cairnfall.Sim;

/// <summary>Merges the solid cells of a module into boxes: each box first grows to the right, then away from the entrance.</summary>
internal sealed class MapSolids
{
    /// <summary>Half the thickness of a fence; it stands in the middle of its cells.</summary>
    private static readonly Fixed FenceReach = Fixed.Ratio(2, 10);

    private readonly ModulePlan plan;
    private readonly bool[] taken;
    private readonly List<MapSolid> solids = [];

    private MapSolids(ModulePlan plan)
    {
        this.plan = plan;
        taken = new bool[plan.Columns * plan.Rows];
    }

    public static List<MapSolid> Of(ModulePlan plan)
    {
        var found = new MapSolids(plan);
        for (var row = 0; row < plan.Rows; row++)
        {
            for (var column = 0; column < plan.Columns; column++)
            {
                if (plan[column, row] >= CellKind.Water && !found.taken[column + row * plan.Columns])
                    found.Grow(column, row);
            }
        }
        return found.solids;
    }

    /// <summary>How far the obstacle in a cell extends from the cell's middle, for the nav mesh.</summary>
    public static NavCell ReachIn(ModulePlan plan, int column, int row)
    {
        var kind = plan[column, row];
        if (kind != CellKind.Fence)
            return kind >= CellKind.Water ? NavCell.Solid : NavCell.Free;
        var isAcross = IsFence(plan, column - 1, row) || IsFence(plan, column + 1, row);
        var isAlong = IsFence(plan, column, row - 1) || IsFence(plan, column, row + 1);
        return new NavCell(isAcross || !isAlong ? 1 : FenceReach, isAlong ? 1 : FenceReach);
    }

    private static bool IsFence(ModulePlan plan, int column, int row) =>
        column >= 0 && column < plan.Columns && row >= 0 && row < plan.Rows && plan[column, row] == CellKind.Fence;

    private void Grow(int column, int row)
    {
        var reach = ReachIn(plan, column, row);
        var (right, far) = (column + 1, row + 1);
        while (reach.ReachX == 1 && IsLike(column, row, reach, right, row))
            right++;
        while (reach.ReachZ == 1 && Enumerable.Range(column, right - column).All(x => IsLike(column, row, reach, x, far)))
            far++;
        for (var x = column; x < right; x++)
        {
            for (var z = row; z < far; z++)
                taken[x + z * plan.Columns] = true;
        }
        var space = new FixedVec3(1 - reach.ReachX, 0, 1 - reach.ReachZ);
        var height = new FixedVec3(0, HeightOf(plan[column, row]), 0);
        solids.Add(new MapSolid(plan[column, row], plan.CornerOf(column, row) + space, plan.CornerOf(right, far) - space + height));
    }

    private bool IsLike(int column, int row, NavCell reach, int x, int z) =>
        x < plan.Columns && z < plan.Rows && !taken[x + z * plan.Columns] && plan[x, z] == plan[column, row]
        && ReachIn(plan, x, z) == reach;

    /// <summary>In units. Projectiles fly at height 1, over water and fences, which only block walking.</summary>
    private static Fixed HeightOf(CellKind kind) => kind switch
    {
        CellKind.Water or CellKind.Fence => Fixed.Ratio(8, 10),
        CellKind.Boulder => Fixed.Ratio(24, 10),
        _ => 4,
    };
}
