using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Computes what a plan's ground is made of at any place: path, water, tone, and paving or thicket.</summary>
internal sealed class GroundFields
{
    /// <summary>The fourth channel's value for open ground, and for paving; lower is the dark of thickets.</summary>
    private const float Open = 0.25f, Paved = 0.75f;

    /// <summary>The size of a flagstone and the shift from row to row, as in fields.glsl. Their joints fall between two texels.</summary>
    private const float SlabWidth = 1.25f, SlabDepth = 1, SlabShift = 0.4f;

    /// <summary>How far boards reach beyond their cells on both sides, in units.</summary>
    private const float BoardOverhang = 0.3f;

    /// <summary>How far paths and thickets stray from their cells and how wide the corners of ponds are, in units.</summary>
    private const float Straying = 1.1f, Rounding = 1.1f;

    /// <summary>The largest share of water that growing land takes away, so that a pond of one cell never closes.</summary>
    private const float MostLand = 0.27f;

    private readonly GroundPlan plan;
    private readonly ulong boardRows;

    /// <summary>For each cell: its amounts of path, water, flagstones and thicket.</summary>
    private readonly Vector4[] kinds;

    /// <summary>For each cell: the shade around it, the land around it, its boards, and its water, also where boards cover that.</summary>
    private readonly Vector4[] surroundings;

    /// <summary>For each cell: whether all cells around it are of its kind, so that nothing can stray into it.</summary>
    private readonly bool[] isPlain;

    public GroundFields(GroundPlan plan)
    {
        this.plan = plan;
        boardRows = plan.BoardRows();
        kinds = [.. plan.Cells.Select((_, i) => KindOf(i % plan.Columns, i / plan.Columns))];
        surroundings = [.. plan.Cells.Select((_, i) => SurroundingsOf(i % plan.Columns, i / plan.Columns))];
        isPlain = [.. plan.Cells.Select((own, i) => Around(i % plan.Columns, i / plan.Columns, kind => kind == own) == 1)];
    }

    /// <summary>`at` is relative to the near left corner of the cells. The tone of water is how shallow it is.</summary>
    public Vector4 At(Vector2 at)
    {
        var seeded = InChain(at) + new Vector2(plan.Seed * 17.3f);
        var (broad, slow, quick) = (Noise(seeded * 0.19f), Noise(seeded * 0.45f), Noise(seeded * 1.3f));
        var (shares, around) = (Blend(kinds, at), Blend(surroundings, at));
        var wobble = slow * 0.30f + quick * 0.26f;
        var row = Math.Clamp((int)(at.Y / plan.CellSize), 0, plan.Rows - 1);
        var shore = around.Y > 0 ? ShoreAt(at, around.W, Noise(seeded * 0.7f)) : 1;
        var water = MathF.Min(MathF.Min(shares.Y, shore) + wobble * 0.4f, IsBuilt(ColumnAt(at.X), row) ? 0.45f : 1);
        var land = 0.6f + broad * 0.62f + slow * 0.34f + quick * 0.2f + Noise(seeded * 3.7f) * 0.06f - 0.7f * around.X;
        // Above the clouds the sun catches the brink.
        if (plan.IsAloft)
            land = float.Lerp(land, 0.72f, Math.Clamp((water - 0.3f) * 8, 0, 1));
        var shallow = 0.2f + Shallows(at, around.Y + 0.8f * (1 - shares.Y)) + wobble * 0.5f;
        var tone = float.Lerp(land, shallow, Math.Clamp((water - 0.52f) * 12, 0, 1));
        // Darkening starts slightly outside the thicket, as a contact shadow.
        var strayed = isPlain[plan.IndexOf(ColumnAt(at.X), row)] ? shares : Strayed(at, seeded, shares.Z);
        var dark = Math.Clamp((strayed.W + wobble * 0.7f - 0.25f) * 4, 0, 1);
        return new Vector4(strayed.X + wobble, water, tone, IsPaved(at, row) ? Paved : Open - Open * dark);
    }

    /// <summary>Land fills the corners of ponds and grows into them here and there. It never recedes, because figures walk on it.</summary>
    private float ShoreAt(Vector2 at, float share, float growth)
    {
        if (share <= 0.4f)
            return share;
        var corners = 0f;
        for (var i = 0; i < 4; i++)
            corners += Blend(surroundings, at + new Vector2(i % 2 * 2 - 1, i / 2 * 2 - 1) * Rounding).W / 4;
        // As steep as the shore elsewhere, or the foam would be wide here.
        var rounded = 0.5f + 1.7f * (0.4f * share + 0.6f * corners - 0.3f * MathF.Max(0, growth) - 0.5f);
        return MathF.Min(1, MathF.Max(rounded, share - MostLand));
    }

    /// <summary>
    /// Where a path and a thicket really are: feet cut corners, and roots spread. Both ends stay straight, where modules meet, and so
    /// does what leads up to paving.
    /// </summary>
    private Vector4 Strayed(Vector2 at, Vector2 seeded, float paved)
    {
        var free = Math.Clamp(MathF.Min(at.Y, plan.Length - at.Y) / plan.CellSize - 1, 0, 1) * (1 - MathF.Min(1, 2 * paved));
        var aside = new Vector2(Noise(seeded * 0.42f), Noise(seeded * 0.42f + new Vector2(53, 17))) * (Straying * free);
        var shares = Blend(kinds, at + aside);
        // The edge of a path is sharp in some places and worn in others.
        shares.X = 0.5f + (shares.X - 0.5f) * (1 + 0.7f * Noise(seeded * 0.9f + new Vector2(31, 7)) * free);
        return shares;
    }

    private static float Noise(Vector2 at) => Hills.At(at.X, at.Y) - 0.5f;

    private Vector2 InChain(Vector2 at) => at + new Vector2(plan.Aside - plan.Width / 2, plan.Begins);

    /// <summary>Water is deep at both ends, where it must match that of the next module.</summary>
    private float Shallows(Vector2 at, float land)
        => land * Math.Clamp(MathF.Min(at.Y + plan.NearMargin, plan.Length + plan.FarMargin - at.Y) / 1.2f, 0, 1);

    /// <summary>A flagstone is there whole or not at all, so paving has a ragged edge, except where it meets water or boards.</summary>
    private bool IsPaved(Vector2 at, int row)
    {
        if ((boardRows >> row & 1) == 1)
            return IsBuilt(ColumnAt(at.X - BoardOverhang), row) || IsBuilt(ColumnAt(at.X + BoardOverhang), row);
        var inChain = InChain(at);
        var course = MathF.Floor(inChain.Y / SlabDepth);
        var slab = MathF.Floor(inChain.X / SlabWidth + course * SlabShift);
        var middle = at - inChain + new Vector2((slab + 0.5f - course * SlabShift) * SlabWidth, (course + 0.5f) * SlabDepth);
        var shares = Blend(kinds, middle);
        return shares.Z > 0
            && shares.Z > (1 - shares.Y - Blend(surroundings, middle).Z) * (0.12f + 0.6f * Hills.Peak((int)slab, (int)course));
    }

    private int ColumnAt(float x) => (int)MathF.Floor(x / plan.CellSize);

    private bool IsBuilt(int column, int row) => plan.At(column, row) is GroundKind.Boards or GroundKind.Paving;

    /// <summary>Mixes the values of the four cells around a place: half and half on the border between two.</summary>
    private Vector4 Blend(Vector4[] cells, Vector2 at)
    {
        var from = at / plan.CellSize - new Vector2(0.5f);
        var (column, row) = ((int)MathF.Floor(from.X), (int)MathF.Floor(from.Y));
        var (right, far) = (Hills.Soft(from.X - column), Hills.Soft(from.Y - row));
        return Vector4.Lerp(
            Vector4.Lerp(cells[plan.IndexOf(column, row)], cells[plan.IndexOf(column + 1, row)], right),
            Vector4.Lerp(cells[plan.IndexOf(column, row + 1)], cells[plan.IndexOf(column + 1, row + 1)], right), far);
    }

    private Vector4 KindOf(int column, int row) => plan.At(column, row) switch
    {
        // More than 1, so that cells that touch at a corner join.
        GroundKind.Path => 1.3f * Vector4.UnitX,
        GroundKind.Water => Vector4.UnitY,
        // Earth lies under paving beside a path, so that no grass shows between them.
        GroundKind.Paving => new Vector4(Around(column, row, kind => kind == GroundKind.Path) > 0 ? 1 : 0, 0, 1, 0),
        GroundKind.Boards => 0.85f * Vector4.UnitX,
        GroundKind.Thicket => Vector4.UnitW,
        _ => Vector4.Zero,
    };

    private Vector4 SurroundingsOf(int column, int row) => new(
        Around(column, row, kind => kind is GroundKind.Thicket or GroundKind.Shade)
            + 0.55f * Around(column, row, kind => kind == GroundKind.Water),
        Around(column, row, kind => kind is not (GroundKind.Water or GroundKind.Boards or GroundKind.Paving)),
        plan.At(column, row) == GroundKind.Boards ? 1 : 0,
        plan.At(column, row) is GroundKind.Water or GroundKind.Boards ? 1 : 0);

    /// <summary>The share of the three by three cells that count, weighted towards the middle.</summary>
    private float Around(int column, int row, Func<GroundKind, bool> counts)
    {
        var sum = 0f;
        for (var i = 0; i < 9; i++)
        {
            var (right, far) = (i % 3 - 1, i / 3 - 1);
            if (counts(plan.At(column + right, row + far)))
                sum += (2 - Math.Abs(right)) * (2 - Math.Abs(far));
        }
        return sum / 16;
    }
}
