using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Marks the circle in which a vanished assassin will step out. It fills until then.</summary>
public sealed class AssassinMarkerDataProvider : SimulationView<AssassinNpc>
{
    private const float LandingRadius = 0.8f;

    /// <summary>Not a child of the view, which still stands where the teleport begins.</summary>
    private CircleMarker circleMarker = null!;

    protected override void OnWake()
    {
        base.OnWake();
        circleMarker = new SceneObject("CircleMarker").Add<CircleMarker>();
        circleMarker.SetLook(MarkLooks.Arrival);
        circleMarker.SetRadius(LandingRadius);
        circleMarker.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        circleMarker.Object.Destroy();
    }

    protected override void Initialize(AssassinNpc component) { }

    protected override void SubscribeSimulationListeners() => Listen<EventMovingObjectBeginTeleport>(teleport =>
    {
        circleMarker.SetPosition(teleport.targetPos.ToStage());
        circleMarker.FillFor(AssassinNpcView.TeleportDurationOf(EntityRef));
    });

    protected override void HandleControlledDestruction() => circleMarker.SetActive(false);
}
