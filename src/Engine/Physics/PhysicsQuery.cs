namespace Cairnfall.Engine;

/// <summary>A physics query: an overlap of a body, or a sweep of a sphere. A line is a sweep with radius 0.</summary>
internal struct PhysicsQuery
{
    public bool IsOverlap;
    public Solid Body;
    public Way Way;
    public int Radius;
    public Bounds Area;
    public int Mask;
    public QueryFlags Flags;

    /// <summary>The range of its results among the tick's hits.</summary>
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

    /// <summary>Fills the hit, except for its entity and layer.</summary>
    public readonly bool Meets(in Solid solid, ref PhysicsHit hit) =>
        IsOverlap ? Overlaps(solid, ref hit)
            : Radius > 0 ? SweepCast.Meets(Way, Radius, solid, ref hit)
            : LineCast.Meets(Way, solid, ref hit);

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
