namespace Cairnfall.Engine;

/// <summary>Geometry on the ground plane. Products keep all their bits, so side tests are exact.</summary>
internal static class Ground
{
    /// <summary>Positive if the point lies left of the line from a to b.</summary>
    public static long Side(FixedVec2 a, FixedVec2 b, FixedVec2 point) =>
        (b.X.Raw - a.X.Raw) * (point.Y.Raw - a.Y.Raw) - (b.Y.Raw - a.Y.Raw) * (point.X.Raw - a.X.Raw);

    public static long SquaredDistance(FixedVec2 a, FixedVec2 b)
    {
        var x = a.X.Raw - b.X.Raw;
        var y = a.Y.Raw - b.Y.Raw;
        return x * x + y * y;
    }

    public static Fixed Distance(FixedVec2 a, FixedVec2 b) => new((long)SquareRoot.Of((ulong)SquaredDistance(a, b)));

    public static FixedVec2 Nearest(FixedVec2 a, FixedVec2 b, FixedVec2 point)
    {
        var along = b - a;
        var length2 = along.SquaredLength;
        var share = FixedVec2.Dot(point - a, along);
        return share.Raw <= 0 ? a : share >= length2 ? b : a + along * (share / length2);
    }
}
