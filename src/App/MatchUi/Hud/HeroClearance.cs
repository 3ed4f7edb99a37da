using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Hides another character's HUD while it would cover the local hero's body or bar.
public sealed class HeroClearance(Rect hud, CanvasGroup group) : Behaviour
{
    private const float FadePerSecond = 8;

    // The room of the hero and its bars, in canvas units: to either side, and above its head.
    private const float Beside = 76, AboveHead = 55;

    private CharacterHandles? hero;
    private CameraView? camera;

    /// The size of this HUD above its anchor, in canvas units.
    public required float Width { get; init; }
    public required float Height { get; init; }

    protected override void OnLateUpdate()
    {
        var step = FadePerSecond * Show.Clock.UnscaledDelta;
        group.Alpha = Math.Clamp(group.Alpha + (CoversHero() ? -step : step), 0, 1);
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
        var (low, high, own) = (camera.ToCanvas(feet.Position, screen), camera.ToCanvas(head.Position, screen), hud.AnchoredPosition);
        return MathF.Abs(own.X - high.X) < Beside + Width / 2 && own.Y > low.Y - Height && own.Y < high.Y + AboveHead;
    }
}
