namespace Cairnfall.Engine;

/// A question to physics: what overlaps a body, or what a ball meets on its way. A line is the way of a ball without size.
internal struct PhysicsQuery
{
    public bool IsOverlap;
    public Solid Body;
    public Way Way;
    public int Radius;
    public Bounds Area;
    public int Mask;
    public QueryFlags Flags;

    /// Where its answer lies among the hits of the tick.
    public int FirstHit, HitCount;

    public static PhysicsQuery Overlap(in SimShape shape, FixedVec3 position, in FixedQuat rotation, int mask, QueryFlags flags)
    {
        var body = new Solid(shape, position, rotation);
        return new PhysicsQuery { IsOverlap = true, Body = body, Area = body.Bounds, Mask = mask, Flags = flags };
    }

    public static PhysicsQuery Sweep(Fixed radius, FixedVec3 start, FixedVec3 move, int mask, QueryFlags flags)
    {
        var way = new Way(start, move);
        var size = Solid.Size(radius);
        return new PhysicsQuery { Way = way, Radius = size, Area = way.Around(size), Mask = mask, Flags = flags };
    }

    /// Fills the hit, all but whose it is.
    public readonly bool Meets(in Solid solid, ref PhysicsHit hit) =>
        IsOverlap ? Overlaps(solid, ref hit) : Radius > 0 ? SweepCast.Meets(Way, Radius, solid, ref hit) : LineCast.Meets(Way, solid, ref hit);

    private readonly bool Overlaps(in Solid solid, ref PhysicsHit hit)
    {
        if (!Bodies.Overlap(Body, solid))
            return false;
        hit = new PhysicsHit { Point = solid.Nearest(Body.Middle).ToFixed() };
        if ((Flags & QueryFlags.Details) != 0)
        {
            var separation = Separation.Of(Body, solid);
            hit.Normal = separation.Normal;
            hit.Depth = Fixed.FromRaw(separation.Depth);
        }
        return true;
    }
}
