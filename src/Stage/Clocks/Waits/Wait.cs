namespace Cairnfall.Stage;

/// The value that a routine yields to say when it resumes.
public readonly record struct Wait
{
    internal enum Kind { NextFrame, EndOfFrame, Seconds, RealSeconds, Until }

    internal Kind What { get; private init; }
    internal double Length { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Wait NextFrame => default;

    /// After everything is drawn.
    public static Wait EndOfFrame => new() { What = Kind.EndOfFrame };

    /// Scaled time: stops while the time scale is 0.
    public static Wait Seconds(double seconds) => new() { What = Kind.Seconds, Length = seconds };

    /// Unscaled time: continues in a pause.
    public static Wait RealSeconds(double seconds) => new() { What = Kind.RealSeconds, Length = seconds };

    /// The condition is checked once a frame, starting with the next.
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Condition = condition };
}
