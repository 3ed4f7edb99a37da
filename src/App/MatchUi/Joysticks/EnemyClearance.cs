using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Fades a button of the match's controls while an enemy stands behind it, so that none can strike from hiding.
public sealed class EnemyClearance(Rect button, CanvasGroup look) : Behaviour
{
    private const float FadedAlpha = 0.3f, FadePerSecond = 5;

    /// How near an enemy's chest comes to the button's centre before the button or its key sign covers it, as a share of the
    /// button's width.
    private const float Reach = 1.1f;

    /// From an enemy's feet to its chest, in units.
    private const float ChestHeight = 0.9f;

    private CameraView? camera;

    protected override void OnLateUpdate()
    {
        var step = FadePerSecond * Show.Clock.UnscaledDelta;
        look.Alpha = Math.Clamp(look.Alpha + (CoversEnemy() ? -step : step), FadedAlpha, 1);
    }

    private bool CoversEnemy()
    {
        if (camera is not { IsDestroyed: false })
            camera = GameplayAPI.MainCamera;
        if (camera is null || KelSimulation.Frame is not { } frame)
            return false;
        var area = button.ScreenArea;
        foreach (var (entity, _, place) in frame.FilterAlive<Npc, SimTransform>().Without<NonTargetableObject>())
        {
            if (frame.Has<AllyNPC>(entity))
                continue;
            var chest = camera.ToScreen(place.Value.Position.ToStage() + ChestHeight * Vector3.UnitY);
            if (Vector2.Distance(chest, area.Center) < Reach * area.Width)
                return true;
        }
        return false;
    }
}
