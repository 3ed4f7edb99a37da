using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Tweens of interface elements. The element owns them: Show.Tweens.Kill(label) stops only that label's tweens.</summary>
public static class CanvasTweens
{
    public static Tween TweenAlpha(this Graphic graphic, float to, float seconds)
        => Show.Tweens.Value(graphic, () => graphic.Alpha, value => graphic.Alpha = value, to, seconds);

    public static Tween TweenColor(this Graphic graphic, Color to, float seconds)
        => Show.Tweens.Value(graphic, () => graphic.Color, value => graphic.Color = value, to, seconds, Color.Lerp);

    public static Tween TweenAlpha(this CanvasGroup group, float to, float seconds)
        => Show.Tweens.Value(group, () => group.Alpha, value => group.Alpha = value, to, seconds);

    public static Tween TweenAnchored(this Rect rect, Vector2 to, float seconds)
        => Show.Tweens.Value(rect, () => rect.AnchoredPosition, value => rect.AnchoredPosition = value, to, seconds);

    public static Tween TweenPreferred(this SizeWish wish, Vector2 to, float seconds)
        => Show.Tweens.Value(wish, () => wish.Preferred, value => wish.Preferred = value, to, seconds);

    public static Tween TweenValue(this Slider slider, float to, float seconds)
        => Show.Tweens.Value(slider, () => slider.Value, value => slider.Value = value, to, seconds);

    public static Tween TweenPosition(this ScrollView view, Vector2 to, float seconds)
        => Show.Tweens.Value(view, () => view.NormalizedPosition, value => view.NormalizedPosition = value, to, seconds);
}
