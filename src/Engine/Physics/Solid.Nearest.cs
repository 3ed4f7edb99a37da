namespace Cairnfall.Engine;

internal partial struct Solid
{
    private const int ShareBits = 28;

    /// The point of the body that lies nearest to a place; the place itself when it is inside.
    public readonly RawVec Nearest(RawVec place)
    {
        if (Kind == ShapeKind.Sphere)
            return NearestOfBall(place);
        var (x, z) = Kind == ShapeKind.Box ? NearestOfSquare(place.X - X, place.Z - Z) : NearestOfCircle(place.X - X, place.Z - Z);
        return new RawVec(X + x, long.Clamp(place.Y, Bottom, Top), Z + z);
    }

    private readonly RawVec NearestOfBall(RawVec place)
    {
        var middle = new RawVec(X, Y, Z);
        var way = place - middle;
        var distance2 = way.SquaredLength;
        if (distance2 <= (long)Radius * Radius)
            return place;
        var share = RadiusShare(distance2);
        return middle + new RawVec((way.X * share) >> ShareBits, (way.Y * share) >> ShareBits, (way.Z * share) >> ShareBits);
    }

    private readonly (long X, long Z) NearestOfCircle(long x, long z)
    {
        var distance2 = x * x + z * z;
        if (distance2 <= (long)Radius * Radius)
            return (x, z);
        var share = RadiusShare(distance2);
        return ((x * share) >> ShareBits, (z * share) >> ShareBits);
    }

    /// How much of the way from the middle to a place lies within the radius.
    private readonly long RadiusShare(long distance2) => ((long)Radius << ShareBits) / SquareRoot.Of((ulong)distance2);

    private readonly (long X, long Z) NearestOfSquare(long x, long z)
    {
        var (across, along) = Inward(x, z);
        var isInside = long.Abs(across) <= ExtentX && long.Abs(along) <= ExtentZ;
        return isInside ? (x, z) : Outward(long.Clamp(across, -ExtentX, ExtentX), long.Clamp(along, -ExtentZ, ExtentZ));
    }
}
