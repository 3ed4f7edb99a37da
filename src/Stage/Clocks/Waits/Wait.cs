namespace Cairnfall.Stage;

/// What a routine yields to say when it wants to go on.
public readonly record struct Wait
{
    internal enum Kind { NextFrame, EndOfFrame, Seconds, RealSeconds, Until }

    internal Kind What { get; private init; }
    internal double Length { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Wait NextFrame => default;

    /// After everything is drawn.
    public static Wait EndOfFrame => new() { What = Kind.EndOfFrame };

    /// Stands while the time scale is 0.
    public static Wait Seconds(double seconds) => new() { What = Kind.Seconds, Length = seconds };

    /// Go on in a pause.
    public static Wait RealSeconds(double seconds) => new() { What = Kind.RealSeconds, Length = seconds };

    /// Asked once a frame, first in the next one.
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Condition = condition };
}
