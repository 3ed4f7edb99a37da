using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// Base of the labels that show a countdown's remaining time; AddTimer gives one its pill.
public abstract class KelTimerView : KelView
{
    private const string Placeholder = "{0}";

    public Label TimerLabel { get; set; } = null!;

    /// The last hour shows its seconds either way.
    protected abstract bool TimerWithSeconds { get; }

    /// "{0}" stands for the time.
    protected virtual string OverrideText => Placeholder;

    /// Null, or an inactive view, leaves the label as it is.
    public void SetTimer(float? secondsLeft)
    {
        if (secondsLeft is not { } left || !Object.ActiveInHierarchy)
            return;

        // PERF: called in every frame, so it makes no string.
        var format = OverrideText.AsSpan();
        Span<char> text = stackalloc char[format.Length + RemainingTimeParser.LongestText];
        var before = format[..format.IndexOf(Placeholder)];
        var after = format[(before.Length + Placeholder.Length)..];
        before.CopyTo(text);
        var length = before.Length + RemainingTimeParser.Write(text[before.Length..], MathF.Max(0, left), TimerWithSeconds);
        after.CopyTo(text[length..]);
        TimerLabel.Write(text[..(length + after.Length)]);
    }
}

/// Keeps its view at the time of whichever timer the model holds in this frame.
public abstract class KelTimerMediator<T> : KelMediator<T> where T : KelTimerView
{
    protected abstract KelTimer? Timer { get; }

    public override void OnRegister() => OnUpdate();

    public override void OnUpdate() => view.SetTimer(Timer?.TimeLeft);
}
