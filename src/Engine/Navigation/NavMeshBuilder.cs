namespace Cairnfall.Engine;

/// <summary>
/// Builds a module's navigation mesh from its cells. The free ground is split into few rectangles, each as wide as the obstacles
/// allow, and each rectangle into two triangles.
/// </summary>
public sealed class NavMeshBuilder
{
    /// <summary>The ground keeps this far from everything solid.</summary>
    public static readonly Fixed Clearance = Fixed.Ratio(8, 10);

    /// <summary>
    /// A rectangle between lines of the free ground. Its first triangle has the near and the right edge,
    /// its second the far and the left one.
    /// </summary>
    private readonly record struct Piece(int Left, int Right, int Near, int Far);

    private readonly FixedVec3 corner;
    private readonly FreeGround ground;
    private readonly List<Piece> pieces = [];
    private readonly NavMeshDraft draft = new();

    private NavMeshBuilder(ReadOnlySpan<NavCell> cells, int columns, FixedVec3 corner)
    {
        this.corner = corner;
        ground = new FreeGround(cells, columns, Clearance);
    }

    /// <summary>The cells lie row by row, nearest first, each from left to right; the corner is the first cell's near left one.</summary>
    public static SimNavMesh Build(ReadOnlySpan<NavCell> cells, int columns, FixedVec3 corner)
    {
        var builder = new NavMeshBuilder(cells, columns, corner);
        builder.FindPieces();
        builder.Split();
        builder.Join();
        return builder.draft.Finish(Clearance);
    }

    /// <summary>
    /// Each free stretch of a row grows away from the entrance while the next row has the same one. All end in the middle of the
    /// module: its entrance and its exit each link to a neighbour and must not share a triangle.
    /// </summary>
    private void FindPieces()
    {
        for (int row = 0, end; row < ground.Rows; row++)
        {
            for (var start = 0; start < ground.Columns; start = end)
            {
                end = ground.StretchEnd(start, row, ground.Columns);
                if (!ground.IsFree(start, row))
                    continue;
                var below = row == ground.MiddleRow ? -1 : PieceBelow(start, end, row);
                if (below < 0)
                    pieces.Add(new Piece(start, end, row, row + 1));
                else
                    pieces[below] = pieces[below] with { Far = row + 1 };
            }
        }
    }

    private int PieceBelow(int left, int right, int row) =>
        pieces.FindLastIndex(piece => piece.Far == row && piece.Left == left && piece.Right == right);

    private void Split()
    {
        foreach (var (left, right, near, far) in pieces)
        {
            var (nearLeft, nearRight, farRight, farLeft) = (At(left, near), At(right, near), At(right, far), At(left, far));
            var first = draft.Triangle(nearLeft, nearRight, farRight);
            var second = draft.Triangle(nearLeft, farRight, farLeft);
            draft.Portal(first, second, nearLeft, farRight);
            if (near > 0)
                Fence(first, near - 1, near, left, right);
            if (far < ground.Rows)
                Fence(second, far, far, left, right);
            if (left > 0)
                draft.Border(second, farLeft, nearLeft);
            if (right < ground.Columns)
                draft.Border(first, nearRight, farRight);
        }
    }

    /// <summary>
    /// Adds borders along a line wherever the row on the other side is taken. The module's ends get none, since the next module
    /// continues there.
    /// </summary>
    private void Fence(int triangle, int row, int line, int left, int right)
    {
        for (int start = left, end; start < right; start = end)
        {
            end = ground.StretchEnd(start, row, right);
            if (ground.IsFree(start, row))
                continue;
            if (row < line)
                draft.Border(triangle, At(start, line), At(end, line));
            else
                draft.Border(triangle, At(end, line), At(start, line));
        }
    }

    private void Join()
    {
        for (var near = 0; near < pieces.Count; near++)
        {
            for (var far = near + 1; far < pieces.Count; far++)
            {
                var left = int.Max(pieces[near].Left, pieces[far].Left);
                var right = int.Min(pieces[near].Right, pieces[far].Right);
                var line = pieces[near].Far;
                if (line == pieces[far].Near && left < right)
                    draft.Portal(2 * near + 1, 2 * far, At(left, line), At(right, line));
            }
        }
    }

    private FixedVec3 At(int column, int row) => corner + new FixedVec3(ground.X[column], 0, ground.Z[row]);
}
