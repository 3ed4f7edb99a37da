namespace Cairnfall.Engine;

/// What those around a walker mean to him.
internal readonly ref struct Surroundings(in Crowd.Body me, ReadOnlySpan<Crowd.Body> others)
{
    /// How far he looks ahead, in seconds.
    public static readonly Fixed Horizon = Fixed.Ratio(7, 10);

    /// The space that he would like to leave between himself and others, in units.
    private static readonly Fixed Gap = Fixed.Ratio(6, 100);

    /// How deep bodies may press into each other, in units, before that keeps them from walking on.
    private static readonly Fixed Give = Fixed.Ratio(5, 100);

    private readonly Crowd.Body me = me;
    private readonly ReadOnlySpan<Crowd.Body> others = others;

    public FixedVec2 Place => me.Place;
    public FixedVec2 Velocity => me.Velocity;
    public Fixed Radius => me.Radius;

    /// What comes of walking at this velocity: 0 for a free way, about 1 for running squarely into somebody at once,
    /// more when there are several.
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

    /// Away from whatever he has been pushed into, the deeper the longer. Others and walls let him go only that way.
    /// The nearest ground lies a clearance away from every wall.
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
