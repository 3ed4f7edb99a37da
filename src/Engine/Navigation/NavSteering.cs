namespace Cairnfall.Engine;

/// <summary>A walker's avoidance state between steps, which keeps it from dithering in a crowd.</summary>
internal partial struct NavSteering
{
    /// <summary>Directions on each side of the way.</summary>
    private const int Steps = 8;

    /// <summary>The angle between two directions: 15 degrees, so that the last one lies 120 degrees off the way.</summary>
    private static readonly Fixed StepAngle = Fixed.Pi / 12;

    private static readonly FixedVec2[] Turns =
        [.. Enumerable.Range(-Steps, 2 * Steps + 1).Select(step => new FixedVec2(1, 0).Rotated(StepAngle * step))];

    // The costs of a direction: a collision, each step off the path, each step away from the last swerve, and leaving the mesh.
    private static readonly Fixed Collision = Fixed.Ratio(11, 10);
    private static readonly Fixed StepOff = Fixed.Ratio(12, 100);
    private static readonly Fixed StepAcross = Fixed.Ratio(6, 100);
    private static readonly Fixed OffGround = Fixed.Ratio(3, 10);

    /// <summary>If even the best direction costs more than this, the walker slows down, as in a queue.</summary>
    private static readonly Fixed Bearable = Fixed.Ratio(85, 100);
    private static readonly Fixed Slowest = Fixed.Ratio(2, 10);

    /// <summary>The share of a new direction that is taken up per tick.</summary>
    private static readonly Fixed Ease = Fixed.Ratio(1, 3);

    /// <summary>The weight of separation against the path, per unit of overlap with others.</summary>
    private const int Push = 5;

    // A walker slower than Nowhere, in units per second, rests for a moment and then makes a detour, alternately left and right.
    // During the detour a step off the path costs little.
    private static readonly Fixed Nowhere = Fixed.Ratio(3, 10);
    private const int RestTicks = 30;
    private const int RoundTicks = 45;
    private const int RoundSteps = 7;
    private static readonly Fixed StepOffRound = Fixed.Ratio(4, 100);
    private static readonly Fixed Forgetting = Fixed.Ratio(1, 16);

    /// <summary>The current swerve off the path, in steps; positive is left.</summary>
    private Fixed swerve;

    /// <summary>The recent velocity while others were in the way, in units per second; zero until it is known.</summary>
    private FixedVec2 drift;

    /// <summary>The remaining ticks of rest and detour.</summary>
    private int round;

    /// <summary>The side of the last detour: 1 left, -1 right.</summary>
    private int side;

    /// <summary>Whether the walker is blocked and resting or making a detour.</summary>
    public readonly bool IsHeld => round > 0;

    /// <summary>The direction that avoids others. `way` has length 1; the result has length 1 or less.</summary>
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
