using System.Numerics;

namespace Cairnfall.Engine;

/// <summary>Angles as shares of a turn, 2³² for a whole one, so that they wrap by themselves, and the tables of sines and arcs.</summary>
internal static class Circle
{
    public const uint QuarterTurn = 1u << 30;

    private const int Steps = 1024;
    private const long RadiansOfTurn = 2 * 205887;
    private const long DegreesOfTurn = 360 << Fixed.FractionBits;

    /// <summary>A shade less than a half: Pi / 2 lies half a raw unit off the quarter turn, and its cosine shall be 0.</summary>
    private const long JustUnderHalf = 8000;

    /// <summary>A quarter turn in 1024 steps, 2³⁰ for 1. One extra entry lets the last step interpolate.</summary>
    private static readonly int[] Sines = MakeSines();

    /// <summary>The shares of a turn whose tangents are 0 to 1 in 1024 steps.</summary>
    private static readonly int[] Arcs = MakeArcs();

    public static uint TurnOfRadians(Fixed radians) => (uint)(radians.Raw * (long)(ulong.MaxValue / RadiansOfTurn + 1) >> 32);
    public static uint TurnOfDegrees(Fixed degrees) => (uint)(degrees.Raw * (long)(ulong.MaxValue / DegreesOfTurn + 1) >> 32);

    public static Fixed Radians(long turn) => Scale(turn, RadiansOfTurn);
    public static Fixed Degrees(long turn) => Scale(turn, DegreesOfTurn);

    public static Fixed Sine(uint turn)
    {
        var inQuarter = turn & (QuarterTurn - 1);
        if ((turn & QuarterTurn) != 0)
            inQuarter = QuarterTurn - inQuarter;
        var raw = (Between(Sines, inQuarter) + JustUnderHalf) >> 14;
        return Fixed.FromRaw(turn >> 31 == 0 ? raw : -raw);
    }

    /// <summary>From the x axis to (x, y): above minus half a turn and up to half a turn. Only the ratio counts.</summary>
    public static long TurnTo(long y, long x)
    {
        var across = (ulong)(x < 0 ? -x : x);
        var up = (ulong)(y < 0 ? -y : y);
        var (small, large) = up < across ? (up, across) : (across, up);
        if (large == 0)
            return 0;
        var excess = 31 - BitOperations.LeadingZeroCount(large);
        if (excess > 0)
            (small, large) = (small >> excess, large >> excess);

        var turn = Between(Arcs, (uint)((small << 30) / large));
        if (up > across)
            turn = QuarterTurn - turn;
        if (x < 0)
            turn = 2 * QuarterTurn - turn;
        return y < 0 ? -turn : turn;
    }

    private static long Between(int[] table, uint place)
    {
        var step = place >> 20;
        long from = table[step];
        return from + ((table[step + 1] - from) * (place & 0xFFFFF) >> 20);
    }

    /// <summary>Rounds to the nearest; a half goes toward zero, which makes a quarter turn exactly Pi / 2.</summary>
    private static Fixed Scale(long turn, long whole) =>
        Fixed.FromRaw(turn < 0 ? -((-turn * whole + int.MaxValue) >> 32) : (turn * whole + int.MaxValue) >> 32);

    /// <summary>x - x³/3! + x⁵/5! - …</summary>
    private static int[] MakeSines()
    {
        const long QuarterInRadians = 1686629713;
        var sines = new int[Steps + 2];
        for (var i = 0; i <= Steps; i++)
        {
            var x = QuarterInRadians * i / Steps;
            long sum = 0;
            var term = x;
            for (var n = 2; term != 0; n += 2)
            {
                sum += term;
                term = -((term * x >> 30) * x >> 30) / (n * (n + 1));
            }
            sines[i] = (int)sum;
        }
        sines[Steps] = 1 << 30;
        sines[Steps + 1] = 1 << 30;
        return sines;
    }

    /// <summary>With t = i / steps: t/(1 + t²) × (1 + 2/3 × t²/(1 + t²) × (1 + 4/5 × t²/(1 + t²) × …</summary>
    private static int[] MakeArcs()
    {
        const long TurnsOfRadian = 683565276;
        var arcs = new int[Steps + 2];
        for (long i = 0; i <= Steps; i++)
        {
            var square = i * i;
            var whole = square + Steps * Steps;
            long sum = 0;
            var term = (i * Steps << 32) / whole;
            for (var n = 2; term != 0; n += 2)
            {
                sum += term;
                term = term * square / whole * n / (n + 1);
            }
            arcs[i] = (int)(sum * TurnsOfRadian >> 32);
        }
        arcs[Steps] = 1 << 29;
        arcs[Steps + 1] = 1 << 29;
        return arcs;
    }
}
