namespace Cairnfall.Stage;

/// <summary>One running coroutine.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> steps;
    private readonly Clock clock;
    private readonly Routines all;
    private readonly Log log;
    private Wait wait;
    private double due;
    private long frame;
    private long frameEnds;

    internal Routine(IEnds host, IEnumerator<Wait> steps, Clock clock, Routines all, Log log)
    {
        Host = host;
        this.steps = steps;
        this.clock = clock;
        this.all = all;
        this.log = log;
    }

    public bool IsRunning { get; private set; } = true;

    internal IEnds Host { get; }

    /// <summary>Never true in the frame in which the wait began.</summary>
    internal bool IsDue => IsRunning && clock.FrameCount > frame && wait.What switch
    {
        Wait.Kind.NextFrame => true,
        Wait.Kind.Seconds => clock.Now >= due,
        Wait.Kind.RealSeconds => clock.Unscaled >= due,
        Wait.Kind.Until => Holds(),
        _ => false,
    };

    internal bool IsDueAtEnd => IsRunning && wait.What == Wait.Kind.EndOfFrame && all.FrameEnds > frameEnds;

    public void Stop() => IsRunning = false;

    internal void GoOn()
    {
        try
        {
            if (!steps.MoveNext())
            {
                IsRunning = false;
                return;
            }
        }
        catch (Exception exception)
        {
            Fail(exception);
            return;
        }
        wait = steps.Current;
        (frame, frameEnds) = (clock.FrameCount, all.FrameEnds);
        due = (wait.What == Wait.Kind.Seconds ? clock.Now : clock.Unscaled) + wait.Length - Clock.Close;
    }

    private bool Holds()
    {
        try
        {
            return wait.Condition!();
        }
        catch (Exception exception)
        {
            Fail(exception);
            return false;
        }
    }

    private void Fail(Exception exception)
    {
        IsRunning = false;
        log.Exception(exception, steps.GetType().FullName);
    }
}
