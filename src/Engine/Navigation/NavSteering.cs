namespace Cairnfall.Engine;

/// What a walker remembers from step to step, so that he does not change his mind in the middle of a crowd.
internal struct NavSteering
{
    /// Directions lie 15 degrees apart, up to 120 degrees off the way.
    private const int Steps = 8;
    private static readonly Fixed StepAngle = Fixed.Pi / 12;
    private static readonly FixedVec2[] Turns =
        [.. Enumerable.Range(-Steps, 2 * Steps + 1).Select(step => new FixedVec2(1, 0).Rotated(StepAngle * step))];

    // What makes a direction bad: to run into somebody, each step off the way, each step away from
    // where he turned before, and to leave the ground.
    private static readonly Fixed Collision = Fixed.Ratio(11, 10);
    private static readonly Fixed StepOff = Fixed.Ratio(12, 100);
    private static readonly Fixed StepAcross = Fixed.Ratio(6, 100);
    private static readonly Fixed OffGround = Fixed.Ratio(3, 10);

    /// When even the best direction is worse than this he slows down, as people do in a queue.
    private static readonly Fixed Bearable = Fixed.Ratio(85, 100);
    private static readonly Fixed Slowest = Fixed.Ratio(2, 10);

    /// How much of a new direction he takes up in a tick.
    private static readonly Fixed Ease = Fixed.Ratio(1, 3);

    /// How much getting free from others counts against the way, for each unit that he is pressed into them.
    private const int Push = 5;

    // Who gets on by less than this, in units a second, stands still for a moment and then walks round what holds him,
    // now by the left, now by the right. On that way round a step off the way counts little.
    private static readonly Fixed Nowhere = Fixed.Ratio(3, 10);
    private const int RestTicks = 30;
    private const int RoundTicks = 45;
    private const int RoundSteps = 7;
    private static readonly Fixed StepOffRound = Fixed.Ratio(4, 100);
    private static readonly Fixed Forgetting = Fixed.Ratio(1, 16);

    /// How far he turns off his way, in steps; to the left above zero.
    private Fixed swerve;

    /// How he got on of late while others were in his way, in units a second; zero before he knows.
    private FixedVec2 drift;

    /// The ticks of rest and way round that are left, and the side: 1 left, -1 right.
    private int round;
    private int side;

    /// Somebody holds him up.
    public readonly bool IsHeld => round > 0;

    /// Where to go so that he passes others instead of running into them. The way is 1 long; so is the answer, or shorter.
    public FixedVec2 Around(in Surroundings around, SimNavMesh mesh, FixedVec2 ground, FixedVec2 way, Fixed speed)
    {
        if (round > RoundTicks)
        {
            round--;
            return FixedVec2.Zero;
        }
        Fixed price = 0;
        var turn = round > 0 || around.Danger(way * speed) > 0 ? Choose(around, mesh, way, speed, out price) : 0;
        swerve = Fixed.Lerp(swerve, turn, Ease);
        NoticeProgress(around.Velocity, way, price > 0);

        var direction = way.Rotated(swerve * StepAngle);
        var pressure = around.Pressure(ground, mesh.MinAgentRadius);
        return pressure == FixedVec2.Zero
            ? direction * Fixed.Clamp(Fixed.One + Bearable - price, Slowest, 1)
            : (direction + pressure * Push).Normalized;
    }

    private readonly int Choose(in Surroundings around, SimNavMesh mesh, FixedVec2 way, Fixed speed, out Fixed price)
    {
        var stepOff = round > 0 ? StepOffRound : StepOff;
        var best = 0;
        price = Fixed.MaxValue;
        for (var step = -Steps; step <= Steps; step++)
        {
            var turn = Turns[step + Steps];
            var direction = new FixedVec2(way.X * turn.X - way.Y * turn.Y, way.X * turn.Y + way.Y * turn.X);
            var cost = stepOff * int.Abs(step) + StepAcross * Fixed.Abs(swerve - step) + Collision * around.Danger(direction * speed);
            if (cost < price && step != 0 && mesh.TriangleAt(around.Place + direction * around.Radius * 2, NavRegions.All) < 0)
                cost += OffGround;
            if (cost < price)
                (price, best) = (cost, step);
        }
        return best;
    }

    private void NoticeProgress(FixedVec2 velocity, FixedVec2 way, bool isInTheWay)
    {
        if (round > 0)
        {
            round--;
            return;
        }
        drift = isInTheWay && drift != FixedVec2.Zero ? FixedVec2.Lerp(drift, velocity, Forgetting) : way * 2;
        if (drift.SquaredLength >= Nowhere * Nowhere)
            return;
        drift = FixedVec2.Zero;
        round = RestTicks + RoundTicks;
        side = side > 0 ? -1 : 1;
        swerve = RoundSteps * side;
    }
}
