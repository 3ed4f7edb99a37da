/*
 * Limits the ground plan and the height separately, but a sphere in all three axes at once.
 */
namespace Cairnfall.Engine;

internal partial struct Solid
{
    /// <summary>The point of the body that lies nearest to a place; the place itself when it is inside.</summary>
    public readonly RawVec Nearest(RawVec place)
    {
        if (Kind == ShapeKind.Sphere)
            return Middle + WithinRadius(place - Middle);
        var way = new RawVec(place.X - X, 0, place.Z - Z);
        way = Kind == ShapeKind.Box ? WithinSides(way) : WithinRadius(way);
        return new RawVec(X + way.X, long.Clamp(place.Y, Bottom, Top), Z + way.Z);
    }

    private readonly RawVec WithinRadius(RawVec way)
    {
        var distance2 = way.SquaredLength;
        // Outside, the way is scaled down to the radius: (6, 0, 8) with radius 5 has length 10, so
        // half of it remains, (3, 0, 4).
        return distance2 <= (long)Radius * Radius ? way : way.Part(Way.Share(Radius, SquareRoot.Of((ulong)distance2)));
    }

    private readonly RawVec WithinSides(RawVec way)
    {
        var (x, z) = Inward(way.X, way.Z);
        // Returning way itself spares a place inside the rounding of Inward and Outward.
        if (long.Abs(x) <= ExtentX && long.Abs(z) <= ExtentZ)
            return way;
        (x, z) = Outward(long.Clamp(x, -ExtentX, ExtentX), long.Clamp(z, -ExtentZ, ExtentZ));
        return new RawVec(x, 0, z);
    }
}
