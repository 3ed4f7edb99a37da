namespace Cairnfall.Engine;

/// <summary>Evaluates a walker's neighbours for avoidance.</summary>
internal readonly ref struct Surroundings(in Crowd.Body me, ReadOnlySpan<Crowd.Body> others)
{
    /// <summary>The look-ahead time, in seconds.</summary>
    public static readonly Fixed Horizon = Fixed.Ratio(7, 10);

    /// <summary>The preferred gap between bodies, in units.</summary>
    private static readonly Fixed Gap = Fixed.Ratio(6, 100);

    /// <summary>How deep bodies may overlap, in units, before that blocks them.</summary>
    private static readonly Fixed Give = Fixed.Ratio(5, 100);

    private readonly Crowd.Body me = me;
    private readonly ReadOnlySpan<Crowd.Body> others = others;

    public FixedVec2 Place => me.Place;
    public FixedVec2 Velocity => me.Velocity;
    public Fixed Radius => me.Radius;

    /// <summary>The collision cost of a velocity: 0 for a free way, about 1 for an immediate head-on collision, more for several.</summary>
    public Fixed Danger(FixedVec2 velocity)
    {
        Fixed danger = 0;
        foreach (ref readonly var other in others)
        {
            var apart = other.Place - me.Place;
            var closing = velocity - other.Velocity;
            var approach = FixedVec2.Dot(apart, closing);
            if (approach <= 0)
                continue;
            var time = Fixed.Min(approach / closing.SquaredLength, Horizon);
            var room = me.Radius + other.Radius + Gap;
            var depth = room - (apart - closing * time).SquaredLength / room;
            if (depth > 0)
                danger += Fixed.Min(depth, 1) * (Fixed.One - time / (Horizon * 2));
        }
        return danger;
    }

    /// <summary>
    /// The push out of overlapping bodies and walls, longer the deeper the overlap. The nearest point of the mesh lies one
    /// clearance away from every wall.
    /// </summary>
    public FixedVec2 Pressure(FixedVec2 ground, Fixed clearance)
    {
        var off = Ground.Distance(ground, me.Place);
        var pressure = Away(ground - me.Place, off, off + me.Radius - clearance);
        foreach (ref readonly var other in others)
        {
            var distance = Ground.Distance(me.Place, other.Place);
            pressure += Away(me.Place - other.Place, distance, me.Radius + other.Radius - distance);
        }
        return pressure;
    }

    private static FixedVec2 Away(FixedVec2 direction, Fixed length, Fixed depth) =>
        depth > Give ? direction * ((depth - Give) / length) : FixedVec2.Zero;
}
