using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Tweens of a renderer's own material. The renderer owns them.
internal static class MaterialTweens
{
    public static Tween TweenColor(this Drawn drawn, string input, Color to, float seconds) => Show.Tweens.Value(
        drawn, () => drawn.OwnMaterial.GetColor(input), color => drawn.OwnMaterial.Set(input, color), to, seconds, Color.Lerp);
}
