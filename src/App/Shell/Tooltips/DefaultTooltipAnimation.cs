using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Pops a tooltip up and lets it shrink away, also in a pause. Starting one of the two ends the other.</summary>
public sealed class DefaultTooltipAnimation(CanvasGroup group)
{
    private const float ShowDuration = 0.15f, HideDuration = 0.1f;

    private Sequence? running;

    public void Reset()
    {
        running?.Kill();
        group.Object.LocalScale = Vector3.Zero;
        group.Alpha = 0;
    }

    public void Show() => Play(1, ShowDuration, Eases.OutBack);

    public void Hide(Action done) => Play(0, HideDuration, Eases.InBack).OnDone(done);

    private Sequence Play(float to, float seconds, Ease ease)
    {
        running?.Kill();
        return running = Stage.Show.Tweens.Sequence(group.Object).Unscaled()
            .Append(group.Object.TweenScale(to, seconds).Ease(ease))
            .Join(group.TweenAlpha(to, seconds));
    }
}
