using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// Base of the labels that show a countdown's remaining time; AddTimer gives one its pill.
public abstract class KelTimerView : KelView
{
    private const int Minute = 60, Hour = 3600;

    private long shown = -1;

    public Label TimerLabel { get; set; } = null!;

    /// The last hour shows its seconds either way.
    protected abstract bool TimerWithSeconds { get; }

    /// "{0}" stands for the time.
    protected virtual string OverrideText => "{0}";

    /// Null, or an inactive view, leaves the label as it is.
    public void SetTimer(float? secondsLeft)
    {
        if (secondsLeft is not { } left || !Object.ActiveInHierarchy)
            return;
        var seconds = (long)MathF.Ceiling(MathF.Max(0, left));
        if (!TimerWithSeconds && seconds >= Hour)
            seconds -= seconds % Minute;

        // PERF: a text is made only when it would differ.
        if (seconds == shown)
            return;
        shown = seconds;
        TimerLabel.Text = string.Format(OverrideText, RemainingTimeParser.Parse(seconds, TimerWithSeconds));
    }
}

/// Keeps its view at the time of whichever timer the model holds in this frame.
public abstract class KelTimerMediator<T> : KelMediator<T> where T : KelTimerView
{
    protected abstract KelTimer? Timer { get; }

    public override void OnRegister() => OnUpdate();

    public override void OnUpdate() => view.SetTimer(Timer?.TimeLeft);
}
