using Cairnfall.Stage;

namespace Cairnfall.App.Save;

/// A countdown to an instant of the server clock. It calls its action once, in the first frame at or after that instant; for an
/// instant that is already reached, inside the constructor. Its owner must dispose of it.
public sealed class KelTimer : IDisposable, IEnds
{
    private readonly DateTime timestamp;

    public KelTimer(DateTime timestamp, Action? onComplete = null)
    {
        this.timestamp = timestamp;
        Show.Routines.Start(this, CountDown(onComplete));
    }

    /// In seconds; negative after the instant.
    public float TimeLeft => (float)(timestamp - ServerTime.Now).TotalSeconds;

    /// True after Dispose, which ends the countdown's routine.
    public bool IsDestroyed { get; private set; }

    public void Dispose() => IsDestroyed = true;

    private IEnumerable<Wait> CountDown(Action? onComplete)
    {
        while (TimeLeft > 0)
            yield return Wait.NextFrame;
        onComplete?.Invoke();
    }
}
