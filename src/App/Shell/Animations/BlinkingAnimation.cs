using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Lets its graphic fade and shrink, and come back, without end.</summary>
public sealed class BlinkingAnimation : Behaviour
{
    private Sequence? sequence;

    public float MinAlpha { get; init; }
    public float MaxAlpha { get; init; } = 1;
    public float MinScale { get; init; }
    public float MaxScale { get; init; } = 1;

    /// <summary>Half cycles per second.</summary>
    public float Speed { get; init; } = 1;

    private Graphic Graphic => Object.Get<Graphic>()!;
    private float Seconds => 1 / Speed;

    protected override void OnEnabled()
    {
        Graphic.TweenAlpha(MinAlpha, Seconds);
        Object.TweenScale(MinScale, Seconds).OnDone(Loop);
    }

    protected override void OnDisabled() => Stop();

    private void Loop()
    {
        Stop();
        sequence = Show.Tweens.Sequence(Object)
            .Append(Graphic.TweenAlpha(MaxAlpha, Seconds).Ease(Eases.Linear))
            .Join(Object.TweenScale(MaxScale, Seconds).Ease(Eases.OutSine))
            .Append(Graphic.TweenAlpha(MinAlpha, Seconds).Ease(Eases.Linear))
            .Join(Object.TweenScale(MinScale, Seconds).Ease(Eases.InSine))
            .Loops(Tween.Endless);
    }

    private void Stop()
    {
        sequence?.Kill();
        Show.Tweens.Kill(Graphic);
        Object.KillTweens();
    }
}
