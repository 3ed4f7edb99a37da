using Cairnfall.Stage;

namespace Cairnfall.App.Save;

/// <summary>
/// A countdown to an instant of the server clock. It calls its action once: in the first frame at or after that instant, or as soon as
/// the clock has been set back so far that more than a whole period is left. The action starts from the save: it grants everything that
/// has fallen due meanwhile and begins the next countdown. If there is nothing to wait for, the constructor calls the action. The owner
/// must dispose of the timer.
/// </summary>
public sealed class KelTimer : IDisposable, IEnds
{
    private readonly DateTime timestamp;
    private readonly TimeSpan period;

    public KelTimer(DateTime timestamp, TimeSpan period, Action? onComplete = null)
    {
        this.timestamp = timestamp;
        this.period = period;
        Show.Routines.Start(this, CountDown(onComplete));
    }

    /// <summary>In seconds; negative after the instant.</summary>
    public float TimeLeft => (float)Left.TotalSeconds;

    /// <summary>True after Dispose, which ends the countdown's routine.</summary>
    public bool IsDestroyed { get; private set; }

    private TimeSpan Left => timestamp - ServerTime.Now;

    /// <summary>A stored instant, at most one period ahead. One that lies further ahead was stored while the clock was wrong.</summary>
    public static DateTime Limit(long timestamp, TimeSpan period)
    {
        var (stored, latest) = (ServerTime.FromTimestamp(timestamp), ServerTime.Now + period);
        return stored < latest ? stored : latest;
    }

    public void Dispose() => IsDestroyed = true;

    private IEnumerable<Wait> CountDown(Action? onComplete)
    {
        while (Left > TimeSpan.Zero && Left <= period)
            yield return Wait.NextFrame;
        onComplete?.Invoke();
    }
}
