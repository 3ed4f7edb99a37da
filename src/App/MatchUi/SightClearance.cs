using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Fades a part of the match's interface while an enemy or another player's hero stands behind it, so that nobody can strike from
/// hiding.
public sealed class SightClearance(Rect part, CanvasGroup look) : Behaviour
{
    private const float FadedAlpha = 0.3f, FadePerSecond = 5;

    /// How near a chest comes to the part before a body is covered, in canvas units.
    private const float Reach = 68;

    /// From the feet to the chest, in units.
    private const float ChestHeight = 0.9f;

    private CameraView? camera;

    /// Adds it to a rectangle that has no canvas group of its own.
    public static void Add(Rect part) => part.Object.Add(new SightClearance(part, part.Object.Add(new CanvasGroup())));

    protected override void OnLateUpdate()
    {
        var step = FadePerSecond * Show.Clock.UnscaledDelta;
        look.Alpha = Math.Clamp(look.Alpha + (CoversSomebody() ? -step : step), FadedAlpha, 1);
    }

    private bool CoversSomebody()
    {
        if (camera is not { IsDestroyed: false })
            camera = GameplayAPI.MainCamera;
        if (camera is null || KelSimulation.Frame is not { } frame)
            return false;
        var area = part.ScreenArea.Grow(Reach * CaptionLayout.Unit);
        foreach (var (entity, _, place) in frame.FilterAlive<Npc, SimTransform>().Without<NonTargetableObject>())
        {
            if (frame.HasNot<AllyNPC>(entity) && Covers(area, place.Value))
                return true;
        }
        foreach (var (entity, _, place) in frame.FilterAlive<Hero, SimTransform>())
        {
            if (!entity.IsLocalHeroEntity && Covers(area, place.Value))
                return true;
        }
        return false;
    }

    private bool Covers(Area area, in SimTransform place)
        => area.Contains(camera!.ToScreen(place.Position.ToStage() + ChestHeight * Vector3.UnitY));
}
