namespace Cairnfall.Engine;

/// Bends a walker's direction so that he passes others instead of running into them. Directions to both sides are weighed:
/// how far they lead off his way, and how soon and how squarely they end in somebody.
internal static class Steering
{
    /// How far a walker looks ahead, in seconds.
    private static readonly Fixed Horizon = Fixed.Ratio(7, 10);

    /// The space that he would like to leave between himself and others, in units.
    private static readonly Fixed Gap = Fixed.Ratio(6, 100);

    /// Directions lie 15 degrees apart, up to 120 degrees off the way.
    private const int Steps = 8;
    private static readonly Fixed StepAngle = Fixed.Pi / 12;
    private static readonly FixedVec2[] Turns =
        [.. Enumerable.Range(-Steps, 2 * Steps + 1).Select(step => new FixedVec2(Fixed.Cos(StepAngle * step), Fixed.Sin(StepAngle * step)))];

    // What makes a direction bad: to run into somebody, each step off the way, each step away from
    // where he turned before, and to leave the ground.
    private static readonly Fixed Collision = Fixed.Ratio(11, 10);
    private static readonly Fixed Detour = Fixed.Ratio(12, 100);
    private static readonly Fixed Change = Fixed.Ratio(6, 100);
    private static readonly Fixed OffGround = Fixed.Ratio(3, 10);

    /// When even the best direction is worse, he slows down, as people do in a queue, but never below a fifth.
    private static readonly Fixed Bearable = Fixed.Ratio(85, 100);
    private static readonly Fixed Slowest = Fixed.Ratio(2, 10);

    /// After this many ticks without getting on, detours count least.
    private const int Patience = 110;
    private static readonly Fixed Yielding = Fixed.Ratio(7, 10);

    /// How much of a new direction he takes up in a tick.
    private static readonly Fixed Ease = Fixed.Ratio(33, 100);

    /// The way is 1 long; so is the answer, or shorter.
    public static FixedVec2 Around(Crowd crowd, int self, SimNavMesh mesh, FixedVec2 way, Fixed speed, ref NavSteering memory)
    {
        Span<Crowd.Body> near = stackalloc Crowd.Body[12];
        near = near[..crowd.Around(self, speed * Horizon, near)];
        ref readonly var me = ref crowd[self];
        if (Danger(me, near, way * speed) == 0)
        {
            memory.Waited = int.Max(memory.Waited - 2, 0);
            memory.Swerve = Fixed.Lerp(memory.Swerve, 0, Ease);
            return way.Rotated(memory.Swerve * StepAngle);
        }

        var isGettingOn = FixedVec2.Dot(me.Velocity, way) >= Fixed.Half;
        memory.Waited = int.Clamp(memory.Waited + (isGettingOn ? -2 : 1), 0, Patience);
        var detour = Detour * (Fixed.One - Yielding * memory.Waited / Patience);
        var (best, turn) = (Fixed.MaxValue, 0);
        for (var step = -Steps; step <= Steps; step++)
        {
            var direction = Turned(way, Turns[step + Steps]);
            var cost = detour * int.Abs(step) + Change * Fixed.Abs(memory.Swerve - step) + Collision * Danger(me, near, direction * speed);
            if (cost < best && step != 0 && !mesh.Contains((me.Place + direction * me.Radius * 2).OnGround, NavRegions.All))
                cost += OffGround;
            if (cost < best)
                (best, turn) = (cost, step);
        }
        memory.Swerve = Fixed.Lerp(memory.Swerve, turn, Ease);
        return way.Rotated(memory.Swerve * StepAngle) * Fixed.Clamp(Fixed.One + Bearable - best, Slowest, 1);
    }

    private static FixedVec2 Turned(FixedVec2 direction, FixedVec2 turn) =>
        new(direction.X * turn.X - direction.Y * turn.Y, direction.X * turn.Y + direction.Y * turn.X);

    /// 0 for a free way, 1 for running squarely into somebody at once; more when there are several.
    private static Fixed Danger(in Crowd.Body me, ReadOnlySpan<Crowd.Body> near, FixedVec2 velocity)
    {
        Fixed danger = 0;
        foreach (ref readonly var other in near)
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
}
