namespace Cairnfall.Engine;

/// <summary>
/// A shape placed in the world: a sphere, or an upright body with a ground plan, a foot and a top. Lengths are raw Fixed in 32
/// bits: the match stays well within 20,000 units of the origin.
/// </summary>
internal partial struct Solid
{
    /// <summary>Longer than any map and short enough for the sum of three squares.</summary>
    private const long LongestSize = 8192L << Fixed.FractionBits;
    private const long FarthestPlace = 20000L << Fixed.FractionBits;

    public ShapeKind Kind;

    /// <summary>The middle of the ground plan.</summary>
    public int X, Z;
    public int Bottom, Top;

    /// <summary>The radius of a sphere or cylinder.</summary>
    public int Radius;

    /// <summary>A box's half sides; they are rotated by its yaw unless Sin is 0.</summary>
    public int ExtentX, ExtentZ;
    public int Sin, Cos;

    public Solid(in SimShape shape, FixedVec3 position, in FixedQuat rotation)
    {
        var foot = position + shape.Offset;
        Kind = shape.Kind;
        X = Place(foot.X);
        Z = Place(foot.Z);
        Bottom = Top = Place(foot.Y);
        Cos = 1 << Fixed.FractionBits;
        switch (Kind)
        {
            case ShapeKind.Sphere:
                Radius = Size(shape.Radius);
                Bottom -= Radius;
                Top += Radius;
                break;
            case ShapeKind.Cylinder:
                Radius = Size(shape.Radius);
                Top += Size(shape.Height);
                break;
            case ShapeKind.Box:
                var height = Size(shape.Extents.Y);
                Bottom -= height;
                Top += height;
                ExtentX = Size(shape.Extents.X);
                ExtentZ = Size(shape.Extents.Z);
                Turn(rotation);
                break;
        }
    }

    public readonly int Y => (int)(((long)Bottom + Top) >> 1);
    public readonly RawVec Middle => new(X, Y, Z);

    public readonly bool IsTurned => Sin != 0;

    public readonly Bounds Bounds
    {
        get
        {
            var (x, z) = Kind != ShapeKind.Box ? (Radius, Radius)
                : !IsTurned ? (ExtentX, ExtentZ)
                : (Reach(ExtentX, Cos, ExtentZ, Sin), Reach(ExtentX, Sin, ExtentZ, Cos));
            return new Bounds { MinX = X - x, MaxX = X + x, MinY = Bottom, MaxY = Top, MinZ = Z - z, MaxZ = Z + z };
        }
    }

    /// <summary>Converts a world direction or offset to the box's space.</summary>
    public readonly (long X, long Z) Inward(long x, long z) =>
        IsTurned ? ((x * Cos - z * Sin) >> Fixed.FractionBits, (x * Sin + z * Cos) >> Fixed.FractionBits) : (x, z);

    /// <summary>Converts from the box's space to the world's.</summary>
    public readonly (long X, long Z) Outward(long x, long z) =>
        IsTurned ? ((x * Cos + z * Sin) >> Fixed.FractionBits, (z * Cos - x * Sin) >> Fixed.FractionBits) : (x, z);

    /// <summary>Only the yaw counts. Quarter turns, which maps are full of, are a matter of swapping the sides.</summary>
    private void Turn(in FixedQuat rotation)
    {
        var x = 2 * (rotation.X * rotation.Z + rotation.W * rotation.Y);
        var z = 1 - 2 * (rotation.X * rotation.X + rotation.Y * rotation.Y);
        var forward = new FixedVec2(x, z);
        if (IsNothing(forward.X))
            return;
        forward = forward.Normalized;
        if (IsNothing(forward.Y))
            (ExtentX, ExtentZ) = (ExtentZ, ExtentX);
        else
            (Sin, Cos) = ((int)forward.X.Raw, (int)forward.Y.Raw);
    }

    /// <summary>Zero, up to rounding errors.</summary>
    private static bool IsNothing(Fixed value) => Fixed.Abs(value).Raw <= 8;

    private static int Reach(int a, int turnA, int b, int turnB) =>
        (int)((long.Abs((long)a * turnA) + long.Abs((long)b * turnB)) >> Fixed.FractionBits) + 1;

    private static int Place(Fixed value) => (int)long.Clamp(value.Raw, -FarthestPlace, FarthestPlace);
    public static int Size(Fixed value) => (int)long.Clamp(value.Raw, 0, LongestSize);
}

/// <summary>An axis-aligned bounding box, in raw Fixed.</summary>
internal struct Bounds
{
    public int MinX, MaxX, MinY, MaxY, MinZ, MaxZ;

    public readonly bool Touches(in Bounds other) =>
        MinX <= other.MaxX && MaxX >= other.MinX && MinZ <= other.MaxZ && MaxZ >= other.MinZ && MinY <= other.MaxY && MaxY >= other.MinY;
}
