using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Base of the labels that show a countdown's remaining time; AddTimer gives one its pill.</summary>
public abstract class KelTimerView : KelView
{
    private const string Placeholder = "{0}";

    public Label TimerLabel { get; set; } = null!;

    /// <summary>The last hour shows its seconds either way.</summary>
    protected abstract bool TimerWithSeconds { get; }

    /// <summary>"{0}" stands for the time.</summary>
    protected virtual string OverrideText => Placeholder;

    /// <summary>Null, or an inactive view, leaves the label as it is.</summary>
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

/// <summary>Keeps its view at the time of whichever timer the model holds in this frame.</summary>
public abstract class KelTimerMediator<T> : KelMediator<T> where T : KelTimerView
{
    protected abstract KelTimer? Timer { get; }

    public override void OnRegister() => OnUpdate();

    public override void OnUpdate() => view.SetTimer(Timer?.TimeLeft);
}
