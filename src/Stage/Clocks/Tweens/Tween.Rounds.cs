namespace Cairnfall.Stage;

// A tween's progress through its loops, forwards or back and forth.
public abstract partial class Tween
{
    /// <summary>The length given to a tween of zero duration, so that it has a start and an end.</summary>
    private const double Instant = 1e-5;

    private bool hasStart;
    private bool hasBegun;
    private bool isOver;
    private bool isDropped;
    private int round;

    private protected abstract double Seconds { get; }
    private protected double RoundLength => Math.Max(Seconds, Instant);

    /// <summary>Advances to `time` seconds after the start. If mayEnd is false, it shows its end value but does not complete.</summary>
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

    /// <summary>Jumps to the end. Start callbacks that have not run are dropped.</summary>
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

    /// <summary>Shows the state at that time without callbacks, for sequences that run backwards.</summary>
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

    /// <summary>Back to its start, for the next round of a sequence.</summary>
    internal void Rewind()
    {
        ShowQuietly(0);
        hasBegun = false;
        isOver = false;
        round = 0;
    }

    private protected abstract void TakeStart();

    /// <summary>Applies the state at `time` seconds into a round. On the way back no callbacks run.</summary>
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
        var whole = RoundLength * Times;
        var isLast = Times != Endless && time >= whole - Clock.Close;
        if (isLast && !mayEnd)
            Show(Within(whole, Times - 1), IsBack(Times - 1));
        else
            PassRounds(isLast ? Times : (int)(time / RoundLength));
        if (!isLast && IsRunning)
            Show(Within(time, round), IsBack(round));
        if (isLast && mayEnd && IsRunning)
            End();
    }

    /// <summary>Finishes every round that was passed, however many there were in one step.</summary>
    private void PassRounds(int reached)
    {
        while (round < reached && IsRunning)
        {
            Show(IsBack(round) ? 0 : RoundLength, IsBack(round));
            round++;
            if (round != Times && !IsBack(round))
                BeginNextRound();
        }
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
