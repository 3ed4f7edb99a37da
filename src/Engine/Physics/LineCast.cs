namespace Cairnfall.Engine;

/// <summary>
/// Intersects a line with a solid by the slab method: the solid lies between pairs of sides (left and right, front and back, foot
/// and top), and the line is inside from the last pair that it enters to the first that it leaves.
/// A line that starts inside hits at once if the middle of its exit pair still lies ahead. On its way out it hits nothing, so a
/// body pressed to a wall can look away from it, and a reflected beam leaves its wall.
/// </summary>
internal struct LineCast
{
    private enum Sides { None, LeftRight, FrontBack, FootTop, Round }

    private long enter, leave;
    private Sides entered, left;
    private bool middleLiesAhead;
    private long share;
    private FixedVec3 normal;

    public static bool Meets(in Way way, in Solid solid, ref PhysicsHit hit)
    {
        if (!way.HasLength)
            return false;
        var cast = new LineCast { enter = long.MinValue, leave = long.MaxValue };
        var start = way.Start - new RawVec(solid.X, 0, solid.Z);
        var isMet = solid.Kind switch
        {
            ShapeKind.Box => cast.ThroughBox(way, solid, start),
            ShapeKind.Cylinder => cast.ThroughCylinder(way, solid, start),
            ShapeKind.Sphere => cast.ThroughBall(way, solid, start),
            _ => false,
        };
        if (isMet)
            hit = new PhysicsHit { Share = way.ToFixed(cast.share), Point = way.At(cast.share).ToFixed(), Normal = cast.normal };
        return isMet;
    }

    private bool ThroughBox(in Way way, in Solid box, RawVec start)
    {
        var (x, z) = box.Inward(start.X, start.Z);
        var (moveX, moveZ) = box.Inward(way.Move.X, way.Move.Z);
        // PERF: passing by is the usual case, and this finds it without dividing.
        if (moveX != 0 && moveZ != 0
            && long.Abs(x * moveZ - z * moveX) >= box.ExtentX * long.Abs(moveZ) + box.ExtentZ * long.Abs(moveX))
            return false;
        if (!Between(Sides.LeftRight, x, moveX, -box.ExtentX, box.ExtentX)
            || !Between(Sides.FrontBack, z, moveZ, -box.ExtentZ, box.ExtentZ)
            || !BetweenFootAndTop(way, box)
            || !IsMet())
            return false;
        var (normalX, normalZ) = entered switch
        {
            Sides.LeftRight => box.Outward(-long.Sign(moveX) << Fixed.FractionBits, 0),
            Sides.FrontBack => box.Outward(0, -long.Sign(moveZ) << Fixed.FractionBits),
            _ => (0, 0),
        };
        normal = entered == Sides.FootTop ? Upright(way) : new RawVec(normalX, 0, normalZ).ToFixed();
        return true;
    }

    private bool ThroughCylinder(in Way way, in Solid cylinder, RawVec start)
    {
        long radius = cylinder.Radius;
        if (way.GroundLength == 0)
        {
            if (start.X * start.X + start.Z * start.Z >= radius * radius)
                return false;
        }
        else
        {
            var beside = start.X * way.Move.Z - start.Z * way.Move.X;
            if (long.Abs(beside) >= radius * way.GroundLength)
                return false;
            beside /= way.GroundLength;
            Around(start.X * way.Move.X + start.Z * way.Move.Z, way.GroundLength, radius * radius - beside * beside);
        }
        if (!BetweenFootAndTop(way, cylinder) || !IsMet())
            return false;
        var at = way.At(share) - new RawVec(cylinder.X, 0, cylinder.Z);
        normal = entered == Sides.FootTop ? Upright(way) : Outward(way, at with { Y = 0 });
        return true;
    }

    private bool ThroughBall(in Way way, in Solid ball, RawVec start)
    {
        start = start with { Y = start.Y - ball.Y };
        var length = way.Move.Length;
        var beside = new RawVec(
            (start.Y * way.Move.Z - start.Z * way.Move.Y) / length,
            (start.Z * way.Move.X - start.X * way.Move.Z) / length,
            (start.X * way.Move.Y - start.Y * way.Move.X) / length);
        var halfChord2 = (long)ball.Radius * ball.Radius - beside.SquaredLength;
        if (halfChord2 <= 0)
            return false;
        Around(RawVec.Dot(start, way.Move), length, halfChord2);
        if (!IsMet())
            return false;
        normal = Outward(way, way.At(share) - new RawVec(ball.X, ball.Y, ball.Z));
        return true;
    }

    /// <summary>False if the line is parallel to the pair and outside it.</summary>
    private bool Between(Sides sides, long start, long move, long low, long high)
    {
        if (move == 0)
            return low < start && start < high;
        var first = Way.Share(low - start, move);
        var second = Way.Share(high - start, move);
        Narrow(sides, long.Min(first, second), long.Max(first, second));
        return true;
    }

    /// <summary>A level line at ground height hits what stands on the ground, not the ground.</summary>
    private bool BetweenFootAndTop(in Way way, in Solid solid) =>
        way.Move.Y == 0
            ? solid.Bottom <= way.Start.Y && way.Start.Y < solid.Top
            : Between(Sides.FootTop, way.Start.Y, way.Move.Y, solid.Bottom, solid.Top);

    private void Around(long alongTimesLength, long length, long halfChord2)
    {
        var along = alongTimesLength / length;
        var halfChord = (long)SquareRoot.Of((ulong)halfChord2);
        Narrow(Sides.Round, Way.Share(-along - halfChord, length), Way.Share(-along + halfChord, length));
    }

    private void Narrow(Sides sides, long first, long last)
    {
        if (first > enter)
            (enter, entered) = (first, sides);
        if (last < leave)
            (leave, left, middleLiesAhead) = (last, sides, first + last > 0);
    }

    private bool IsMet()
    {
        if (enter >= leave || leave <= 0 || enter >= Way.Whole)
            return false;
        if (enter >= 0)
        {
            share = enter;
            return true;
        }
        entered = left;
        return middleLiesAhead;
    }

    private static FixedVec3 Upright(in Way way) => way.Move.Y > 0 ? -FixedVec3.Up : FixedVec3.Up;

    private static FixedVec3 Outward(in Way way, RawVec fromMiddle) =>
        fromMiddle == default ? (-way.Move).Direction(out _) : fromMiddle.Direction(out _);
}
