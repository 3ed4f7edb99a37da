using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Turns a friend to glass while he stands between the camera and the local hero.</summary>
public sealed class GlassFriend : GameBehaviour
{
    private const float Thinnest = 0.4f, FadePerSecond = 6;

    private float alpha = 1;

    /// <summary>Half the width of the figure, in units.</summary>
    public float HalfWidth { get; init; } = 0.35f;

    private SkinnedRenderer Figure => field ??= Object.GetFirstBelow<SkinnedRenderer>()!;

    protected override void OnLateUpdate()
    {
        var next = alpha.Fade(!HeroSight.IsCoveredBy(Object, HalfWidth), FadePerSecond * Show.Clock.Delta, least: Thinnest);
        if (next != alpha)
            Figure.OwnMaterial.Set("_Alpha", alpha = next);
    }
}
