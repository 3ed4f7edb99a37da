namespace Cairnfall.Stage;

public enum LoopKind { Restart, ThereAndBack }

/// <summary>
/// An animated value, a delayed call, or a sequence of them. By default it uses scaled time and eases out; it ends silently with
/// its owner. See TweenSettings for ease, delay, loops and callbacks.
/// </summary>
public abstract partial class Tween
{
    public const int Endless = -1;

    private readonly Log log;

    private protected Tween(object? owner, Log log)
    {
        Owner = owner;
        this.log = log;
    }

    public bool IsRunning => !isOver && !isDropped;

    /// <summary>Seconds from its start to its end, delay and all rounds included.</summary>
    public double Length => Pause + (Times == Endless ? double.PositiveInfinity : RoundLength * Times);

    internal object? Owner { get; }
    internal bool IsOrphan => Owner is IEnds { IsDestroyed: true };

    /// <summary>The number of the frame in which it was made.</summary>
    internal long MadeIn { get; set; }
    internal double Elapsed { get; set; }

    /// <summary>True if a sequence drives this tween.</summary>
    internal bool IsPart { get; set; }

    internal double Pause { get; set; }
    internal bool IsUnscaled { get; set; }
    internal int Times { get; set; } = 1;
    internal LoopKind Kind { get; set; }
    internal Action? Started { get; set; }
    internal Action? Done { get; set; }

    /// <summary>
    /// With `complete`, jumps to the end and runs the completion callbacks; an endless loop goes to its rest pose. Otherwise it
    /// stops where it is, without them.
    /// </summary>
    public void Kill(bool complete = false)
    {
        if (!IsRunning)
            return;
        if (complete)
            Finish();
        isDropped = true;
    }
}
