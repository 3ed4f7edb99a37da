namespace Cairnfall.Stage;

/// <summary>The value that a routine yields to say when it resumes.</summary>
public readonly record struct Wait
{
    internal enum Kind { NextFrame, EndOfFrame, Seconds, RealSeconds, Until }

    internal Kind What { get; private init; }
    internal double Length { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Wait NextFrame => default;

    /// <summary>After everything is drawn.</summary>
    public static Wait EndOfFrame => new() { What = Kind.EndOfFrame };

    /// <summary>Scaled time: stops while the time scale is 0.</summary>
    public static Wait Seconds(double seconds) => new() { What = Kind.Seconds, Length = seconds };

    /// <summary>Unscaled time: continues in a pause.</summary>
    public static Wait RealSeconds(double seconds) => new() { What = Kind.RealSeconds, Length = seconds };

    /// <summary>The condition is checked once a frame, starting with the next.</summary>
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Condition = condition };
}
