using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Short tweens that draw attention to an object.</summary>
public static class TweenAnimationUtils
{
    public static Sequence SquashXAnim(SceneObject target) => Squash(1.1f, 0.95f,
        (to, seconds) => Show.Tweens.Value(target, () => target.LocalScale.X,
            x => target.LocalScale = target.LocalScale with { X = x }, to, seconds), target);

    public static Sequence SquashYAnim(SceneObject target) => Squash(0.9f, 1.05f,
        (to, seconds) => Show.Tweens.Value(target, () => target.LocalScale.Y,
            y => target.LocalScale = target.LocalScale with { Y = y }, to, seconds), target);

    /// <summary>Scales to punchPower, then to punchReversePower, then back to 1.</summary>
    public static Sequence PunchScale(SceneObject target, float punchPower, float punchReversePower) => Show.Tweens.Sequence(target)
        .Insert(0, target.TweenScale(punchPower, 0.1f).Ease(Eases.OutQuad))
        .Insert(0.1, target.TweenScale(punchReversePower, 0.15f).Ease(Eases.OutCubic))
        .Insert(0.15, target.TweenScale(1, 0.1f).Ease(Eases.OutCubic));

    private static Sequence Squash(float first, float second, Func<float, float, Tween> scale, SceneObject target)
        => Show.Tweens.Sequence(target)
        .Insert(0, scale(first, 0.15f).Ease(Eases.OutQuad))
        .Insert(0.15, scale(second, 0.1f).Ease(Eases.InOutQuad))
        .Insert(0.25, scale(1, 0.1f).Ease(Eases.InQuad));
}
