using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Fades the HUD of an enemy or ally while it would cover the local hero's body or bar. It belongs on the HUD's container.
public sealed class HeroClearance(Rect hud, CanvasGroup group) : Behaviour
{
    private const float FadedAlpha = 0.3f, FadePerSecond = 8;

    // Canvas units from the hero to the anchor of a HUD that just touches it: sideways, below its feet, above its head.
    private const float Beside = 105, BelowFeet = 10, AboveHead = 55;

    private CharacterHandles? hero;
    private CameraView? camera;

    protected override void OnLateUpdate()
    {
        var step = FadePerSecond * Show.Clock.UnscaledDelta;
        group.Alpha = Math.Clamp(group.Alpha + (CoversHero() ? -step : step), FadedAlpha, 1);
    }

    private bool CoversHero()
    {
        if (hero is not { IsDestroyed: false } && GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } entity)
        {
            hero = KelEntityViewUpdater.ViewOf(entity)?.Object.GetFirstBelow<CharacterHandles>();
            camera = GameplayAPI.MainCamera;
        }
        if (hero is not { IsDestroyed: false, Root: { } feet, Overhead: { } head } || camera is null || hud.Parent is not { } screen)
            return false;
        var (low, high, own) = (OnCanvas(camera, feet, screen), OnCanvas(camera, head, screen), hud.AnchoredPosition);
        return MathF.Abs(own.X - high.X) < Beside && own.Y > low.Y - BelowFeet && own.Y < high.Y + AboveHead;
    }

    internal static Vector2 OnCanvas(CameraView camera, SceneObject point, Rect screen)
    {
        var seen = camera.ToViewport(point.Position);
        return (new Vector2(seen.X, seen.Y) - At.Center) * screen.Size;
    }
}
