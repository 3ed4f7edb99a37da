namespace Cairnfall.Engine;

/// <summary>The segment of a line query, or of a swept sphere's centre. Positions on it are shares of its length.</summary>
internal readonly struct Way
{
    public const long Whole = 1L << RawVec.ShareBits;

    private const long Longest = 8192L << Fixed.FractionBits;

    public readonly RawVec Start, Move;

    /// <summary>How often an overlong segment was halved to fit.</summary>
    private readonly int cut;

    public readonly long GroundLength;

    public Way(FixedVec3 start, FixedVec3 move)
    {
        Start = new RawVec(start.X.Raw, start.Y.Raw, start.Z.Raw);
        Move = new RawVec(move.X.Raw, move.Y.Raw, move.Z.Raw);
        for (; long.Max(long.Max(long.Abs(Move.X), long.Abs(Move.Y)), long.Abs(Move.Z)) > Longest; cut++)
            Move = new RawVec(Move.X / 2, Move.Y / 2, Move.Z / 2);
        GroundLength = (Move with { Y = 0 }).Length;
    }

    public bool HasLength => Move != default;

    public RawVec At(long share) => Start + Move.Part(share);

    public static long Share(long distance, long length) => (distance << RawVec.ShareBits) / length;

    public Fixed ToFixed(long share) => Fixed.FromRaw(share >> (RawVec.ShareBits - Fixed.FractionBits + cut));

    /// <summary>The bounds of a sphere swept along the segment.</summary>
    public Bounds Around(long radius)
    {
        var end = Start + Move;
        return new Bounds
        {
            MinX = Edge(long.Min(Start.X, end.X) - radius), MaxX = Edge(long.Max(Start.X, end.X) + radius),
            MinY = Edge(long.Min(Start.Y, end.Y) - radius), MaxY = Edge(long.Max(Start.Y, end.Y) + radius),
            MinZ = Edge(long.Min(Start.Z, end.Z) - radius), MaxZ = Edge(long.Max(Start.Z, end.Z) + radius),
        };
    }

    private static int Edge(long place) => (int)long.Clamp(place, int.MinValue, int.MaxValue);
}
