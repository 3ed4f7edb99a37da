namespace Cairnfall.Engine;

/// <summary>
/// A module's free ground as a grid, cut along every line where an obstacle plus its clearance begins or ends. Each grid cell is
/// wholly free or wholly taken.
/// </summary>
internal sealed class FreeGround
{
    private readonly bool[] taken;

    public FreeGround(ReadOnlySpan<NavCell> cells, int columns, Fixed clearance)
    {
        var size = new FixedVec2(columns * NavCell.Size, cells.Length / columns * NavCell.Size);
        var blocks = new List<(FixedVec2 Near, FixedVec2 Far)>();
        for (var i = 0; i < cells.Length; i++)
        {
            if (cells[i].IsFree)
                continue;
            var middle = new FixedVec2(i % columns * NavCell.Size, i / columns * NavCell.Size) + new FixedVec2(1, 1) * (NavCell.Size / 2);
            var reach = new FixedVec2(cells[i].ReachX + clearance, cells[i].ReachZ + clearance);
            blocks.Add((Within(middle - reach, size), Within(middle + reach, size)));
        }
        X = Lines(blocks.SelectMany(block => new[] { block.Near.X, block.Far.X }).Append(0).Append(size.X));
        Z = Lines(blocks.SelectMany(block => new[] { block.Near.Y, block.Far.Y }).Append(0).Append(size.Y / 2).Append(size.Y));
        MiddleRow = Array.BinarySearch(Z, size.Y / 2);
        taken = new bool[Columns * Rows];
        foreach (var (near, far) in blocks)
            Take(near, far);
    }

    /// <summary>Where the grid lines across x lie, measured from the near left corner of the first cell.</summary>
    public Fixed[] X { get; }

    /// <summary>Where the grid lines across z lie, measured from the near left corner of the first cell.</summary>
    public Fixed[] Z { get; }

    public int Columns => X.Length - 1;
    public int Rows => Z.Length - 1;

    /// <summary>The first row of the far half.</summary>
    public int MiddleRow { get; }

    public bool IsFree(int column, int row) => !taken[row * Columns + column];

    /// <summary>Where the stretch of free or taken ground that the column belongs to ends in this row, at most at the limit.</summary>
    public int StretchEnd(int column, int row, int limit)
    {
        var end = column + 1;
        while (end < limit && IsFree(end, row) == IsFree(column, row))
            end++;
        return end;
    }

    private void Take(FixedVec2 near, FixedVec2 far)
    {
        var left = Array.BinarySearch(X, near.X);
        var width = Array.BinarySearch(X, far.X) - left;
        var end = Array.BinarySearch(Z, far.Y);
        for (var row = Array.BinarySearch(Z, near.Y); row < end; row++)
            taken.AsSpan(row * Columns + left, width).Fill(true);
    }

    private static FixedVec2 Within(FixedVec2 point, FixedVec2 size) =>
        new(Fixed.Clamp(point.X, 0, size.X), Fixed.Clamp(point.Y, 0, size.Y));

    private static Fixed[] Lines(IEnumerable<Fixed> places) => [.. places.Distinct().Order()];
}
