using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// Fades a part of the match's interface while an enemy or another player's hero stands behind it, so that nobody can strike from
/// hiding.
/// </summary>
public sealed class SightClearance(Rect part, CanvasGroup look) : Behaviour
{
    private const float FadedAlpha = 0.3f, FadePerSecond = 5;

    /// <summary>Seconds for which nobody has been behind the part before it comes back, or it would flicker over a fight.</summary>
    private const double Patience = 0.7;

    /// <summary>A body counts as covered if its middle or top is this near to the part, in canvas units.</summary>
    private const float Reach = 45;

    private CameraView? camera;
    private double fadedUntil;

    /// <summary>Adds a SightClearance to a rectangle that has no canvas group of its own.</summary>
    public static void Add(Rect part) => part.Object.Add(new SightClearance(part, part.Object.Add(new CanvasGroup())));

    protected override void OnLateUpdate()
    {
        var now = Show.Clock.Unscaled;
        if (CoversSomebody())
            fadedUntil = now + Patience;
        look.Alpha = look.Alpha.Fade(now >= fadedUntil, FadePerSecond * Show.Clock.UnscaledDelta, least: FadedAlpha);
    }

    private bool CoversSomebody()
    {
        if (camera is not { IsDestroyed: false })
            camera = GameplayAPI.MainCamera;
        if (camera is null || KelSimulation.Frame is not { } frame)
            return false;
        var area = part.ScreenArea.Grow(Reach * CaptionLayout.Unit);
        foreach (var (entity, npc, place, body) in frame.FilterAlive<Npc, SimTransform, SimCollider>().Without<NonTargetableObject>())
        {
            var size = npc.Value.isChampion ? Npc.ChampionSize.ToStage() : 1;
            if (frame.HasNot<AllyNPC>(entity) && Covers(area, place.Value, size * body.Value.Shape.Height.ToStage()))
                return true;
        }
        foreach (var (entity, _, place, body) in frame.FilterAlive<Hero, SimTransform, SimCollider>())
        {
            if (!entity.IsLocalHeroEntity && Covers(area, place.Value, body.Value.Shape.Height.ToStage()))
                return true;
        }
        return false;
    }

    private bool Covers(Area area, in SimTransform place, float height)
    {
        var (feet, up) = (place.Position.ToStage(), height * Vector3.UnitY);
        return area.Contains(camera!.ToScreen(feet + up / 2)) || area.Contains(camera!.ToScreen(feet + up));
    }
}
