namespace Cairnfall.Stage;

/// <summary>Several tweens, in series or in parallel, as one tween.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(double At, Tween Tween)> parts = [];
    private readonly Log log;
    private double end;
    private double last;

    internal Sequence(object? owner, Log log) : base(owner, log) => this.log = log;

    private protected override double Seconds => end;

    /// <summary>Starts after everything added so far.</summary>
    public Sequence Append(Tween tween) => Insert(end, tween);

    /// <summary>Starts together with the tween added last.</summary>
    public Sequence Join(Tween tween) => Insert(last, tween);

    /// <summary>Starts `at` seconds after the sequence's start.</summary>
    public Sequence Insert(double at, Tween tween)
    {
        tween.IsPart = true;
        var next = parts.FindIndex(part => part.At > at);
        parts.Insert(next < 0 ? parts.Count : next, (at, tween));
        last = at;
        end = Math.Max(end, at + tween.Length);
        return this;
    }

    public Sequence Interval(float seconds)
    {
        end += seconds;
        return this;
    }

    /// <summary>Calls the action when everything added so far is over.</summary>
    public Sequence Call(Action action) => Append(new DelayedCall(log, 0).OnDone(action));

    private protected override void TakeStart() { }

    private protected override void Show(double time, bool back)
    {
        if (back)
            ShowBackwards(time);
        else
            ShowForwards(time);
    }

    private protected override void FinishRound(bool back)
    {
        if (back)
            ShowBackwards(0);
        for (var i = 0; i < parts.Count && !back; i++)
            parts[i].Tween.Finish();
    }

    private protected override void BeginNextRound()
    {
        for (var i = parts.Count - 1; i >= 0; i--)
            parts[i].Tween.Rewind();
    }

    private void ShowForwards(double time)
    {
        for (var i = 0; i < parts.Count && IsRunning; i++)
        {
            if (time >= parts[i].At - Clock.Close)
                parts[i].Tween.GoTo(Math.Max(0, time - parts[i].At));
        }
    }

    /// <summary>Parts that are over at `time` stay; the others are rewound to it, the latest first.</summary>
    private void ShowBackwards(double time)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            if (time < parts[i].At + parts[i].Tween.Length)
                parts[i].Tween.ShowQuietly(time - parts[i].At);
        }
    }
}
