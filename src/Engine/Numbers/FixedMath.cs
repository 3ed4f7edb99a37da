namespace Cairnfall.Engine;

public readonly partial struct Fixed
{
    public static Fixed Abs(Fixed a) => a.Raw < 0 ? -a : a;
    public static Fixed Min(Fixed a, Fixed b) => a.Raw < b.Raw ? a : b;
    public static Fixed Max(Fixed a, Fixed b) => a.Raw > b.Raw ? a : b;
    public static Fixed Clamp(Fixed value, Fixed min, Fixed max) => value < min ? min : value > max ? max : value;
    public static Fixed Clamp01(Fixed value) => Clamp(value, Zero, One);
    public static Fixed Floor(Fixed a) => new(a.Raw & ~0xFFFFL);
    public static Fixed Ceiling(Fixed a) => new((a.Raw + 0xFFFF) & ~0xFFFFL);

    /// <summary>Halves go up, also below zero.</summary>
    public static Fixed Round(Fixed a) => Floor(a + Half);

    /// <summary>t is clamped to 0..1.</summary>
    public static Fixed Lerp(Fixed a, Fixed b, Fixed t) => a + (b - a) * Clamp01(t);

    /// <summary>Rounded down; 0 for a negative number.</summary>
    public static Fixed Sqrt(Fixed a) => a.Raw <= 0 ? Zero : new((long)SquareRoot.OfShifted((ulong)a.Raw));

    // Angles are in radians, and half a turn is exactly Pi, so what a rule turns from degrees comes out even
    // after any number of turns. Results are at most one raw unit off, and exact at every quarter of a turn.

    public static Fixed Sin(Fixed radians) => Circle.Sine(Circle.TurnOfRadians(radians));
    public static Fixed Cos(Fixed radians) => Circle.Sine(Circle.TurnOfRadians(radians) + Circle.QuarterTurn);

    /// <summary>The argument is clamped to -1..1.</summary>
    public static Fixed Asin(Fixed a)
    {
        var sine = Clamp(a, -1, 1).Raw;
        var cosine = SquareRoot.Of((ulong)((1L << 32) - sine * sine) << 30);
        return Circle.Radians(Circle.TurnTo(sine << 15, cosine));
    }

    public static Fixed Atan(Fixed a) => Atan2(a, 1);

    /// <summary>The angle from the x axis to (x, y), counter-clockwise, above -Pi and up to Pi. 0 for the zero vector.</summary>
    public static Fixed Atan2(Fixed y, Fixed x) => Circle.Radians(Circle.TurnTo(y.Raw, x.Raw));
}
