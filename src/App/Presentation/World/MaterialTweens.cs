using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Tweens of a renderer's own material. The renderer owns them.</summary>
internal static class MaterialTweens
{
    public static Tween TweenColor(this Drawn drawn, string input, Color to, float seconds) => Show.Tweens.Value(
        drawn, () => drawn.OwnMaterial.GetColor(input), color => drawn.OwnMaterial.Set(input, color), to, seconds, Color.Lerp);
}
