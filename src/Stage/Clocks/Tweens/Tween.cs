namespace Cairnfall.Stage;

public enum LoopKind { Restart, ThereAndBack }

/// A value on its way, a delayed call, or a sequence of them. Scaled and eased out unless told otherwise;
/// ends silently with its owner. How to set ease, delay, loops and callbacks: see TweenSettings.
public abstract class Tween
{
    public const int Endless = -1;

    /// What takes no time takes this long, so that it has a start and an end.
    private const double Instant = 1e-6;

    private readonly Log log;
    private bool hasStart;
    private bool hasBegun;
    private bool isOver;
    private bool isDropped;
    private int round;

    private protected Tween(object? owner, Log log)
    {
        Owner = owner;
        this.log = log;
    }

    public bool IsRunning => !isOver && !isDropped;

    /// Seconds from its start to its end, delay and all rounds included.
    public double Length => Pause + (Times == Endless ? double.PositiveInfinity : RoundLength * Times);

    internal object? Owner { get; }
    internal bool IsOrphan => Owner is IEnds { IsDestroyed: true };

    /// The frame it was made in, and the seconds it has run since.
    internal long MadeIn { get; set; }
    internal double Elapsed { get; set; }

    /// Run by a sequence, no longer by itself.
    internal bool IsPart { get; set; }

    internal double Pause { get; set; }
    internal bool IsUnscaled { get; set; }
    internal int Times { get; set; } = 1;
    internal LoopKind Kind { get; set; }
    internal Action? Started { get; set; }
    internal Action? Stepped { get; set; }
    internal Action? Done { get; set; }
    internal Action? Killed { get; set; }

    private protected abstract double Seconds { get; }
    private protected double RoundLength => Math.Max(Seconds, Instant);

    /// Complete: jumps to its end and runs the completion callbacks, an endless loop goes to its rest pose.
    /// Otherwise it stays where it is, without them.
    public void Kill(bool complete = false)
    {
        if (!IsRunning)
            return;
        if (complete)
            Finish();
        isDropped = true;
        log.Run(Killed);
    }

    /// To how it stands so many seconds after its start. One that may not end yet shows its end and waits.
    internal void GoTo(double time, bool mayEnd = true)
    {
        time -= Pause;
        if (!IsRunning || IsOrphan || time < 0)
            return;
        try
        {
            Begin(Started);
            if (IsRunning)
                GoOn(time, mayEnd);
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
    }

    /// To its end at once. Start callbacks of what had not begun are dropped.
    internal void Finish()
    {
        if (!IsRunning || IsOrphan)
            return;
        try
        {
            Begin(started: null);
            if (Times == Endless && Kind == LoopKind.ThereAndBack)
                Show(0, back: true);
            else
                FinishRound(IsBack(Times == Endless ? round : Times - 1));
            End();
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
    }

    /// For sequences on their way back: shows how it stood then, and calls nobody.
    internal void ShowQuietly(double time)
    {
        if (!hasStart || isDropped || IsOrphan)
            return;
        time = Math.Clamp(time - Pause, 0, Length - Pause);
        var at = (int)(time / RoundLength);
        if (Times != Endless)
            at = Math.Min(at, Times - 1);
        Show(Within(time, at), back: true);
    }

    /// Back to its start, for the next round of a sequence.
    internal void Rewind()
    {
        ShowQuietly(0);
        (hasBegun, isOver, round) = (false, false, 0);
    }

    private protected abstract void TakeStart();

    /// So many seconds into a round. On the way back nobody is called.
    private protected abstract void Show(double time, bool back);

    private protected virtual void FinishRound(bool back) => Show(back ? 0 : RoundLength, back);
    private protected virtual void BeginNextRound() { }

    private void Begin(Action? started)
    {
        if (hasBegun)
            return;
        hasBegun = true;
        if (!hasStart)
            TakeStart();
        hasStart = true;
        log.Run(started);
    }

    private void GoOn(double time, bool mayEnd)
    {
        var isLast = Times != Endless && time >= RoundLength * Times - Clock.Close;
        var reached = isLast ? Times : (int)(time / RoundLength);
        while (round < reached && IsRunning && mayEnd)
        {
            Show(IsBack(round) ? 0 : RoundLength, IsBack(round));
            round++;
            if (round != Times && !IsBack(round))
                BeginNextRound();
        }
        if (IsRunning && !(isLast && mayEnd))
            Show(Math.Min(Within(time, round), RoundLength), IsBack(round));
        log.Run(Stepped);
        if (isLast && mayEnd && IsRunning)
            End();
    }

    private void End()
    {
        isOver = true;
        log.Run(Done);
    }

    private bool IsBack(int at) => Kind == LoopKind.ThereAndBack && at % 2 == 1;

    private double Within(double time, int at) => IsBack(at) ? (at + 1) * RoundLength - time : time - at * RoundLength;

    private void Fail(Exception exception)
    {
        isDropped = true;
        log.Exception(exception, (Owner ?? this).GetType().FullName);
    }
}
