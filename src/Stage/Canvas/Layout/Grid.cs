using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Puts its active children into cells of one size, row by row from the upper left.</summary>
public sealed class Grid : Behaviour, ILayout, ISizeWish
{
    public Vector2 CellSize { get; set; } = new(100, 100);
    public Vector2 Spacing { get; set; }
    public float Padding { get; set; }

    /// <summary>0 fits as many as the width holds.</summary>
    public int Columns { get; set; }

    /// <summary>The alignment of the block of cells in a larger rectangle.</summary>
    public Vector2 Alignment { get; set; } = At.UpperLeft;

    public Vector2 Wish
    {
        get
        {
            var count = 0;
            foreach (var _ in new ActiveRects(Object))
                count++;
            var columns = Math.Max(1, Math.Min(count, ColumnsNow));
            return SizeOf(columns, (count + columns - 1) / columns) + new Vector2(Padding * 2);
        }
    }

    void ILayout.Arrange()
    {
        var inner = Object.Get<Rect>()!.Size - new Vector2(Padding * 2);
        var free = inner - (Wish - new Vector2(Padding * 2));
        var start = new Vector2(Padding + free.X * Alignment.X, Padding + inner.Y - free.Y * (1 - Alignment.Y));
        var (index, columns) = (0, ColumnsNow);
        foreach (var child in new ActiveRects(Object))
        {
            var (column, row) = (index % columns, index / columns);
            child.Occupy(new(start.X + column * (CellSize.X + Spacing.X), start.Y - row * (CellSize.Y + Spacing.Y) - CellSize.Y), CellSize);
            index++;
        }
    }

    private int ColumnsNow => Columns > 0
        ? Columns
        : Math.Max(1, (int)((Object.Get<Rect>()!.Size.X - Padding * 2 + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));

    private Vector2 SizeOf(int columns, int rows)
        => Vector2.Max(Vector2.Zero, new Vector2(columns, rows) * (CellSize + Spacing) - Spacing);
}
