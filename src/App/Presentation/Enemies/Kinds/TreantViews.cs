using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

public sealed class TreantAnimationDataProvider : NPCAnimationDataProvider
{
    private TreantAnimationController? Treant => AnimationController as TreantAnimationController;

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        // Not every announced teleport finds a place, so the body sinks only when one begins.
        Listen<EventMovingObjectBeginTeleport>(_ => Treant?.Hide());
        Listen<EventMovingObjectFinishTeleport>(teleport =>
            Show.Tweens.After(teleport.delay.ToStage(), () => Treant?.Appear()));
    }
}

public sealed class TreantAnimationController : NPCAnimationController
{
    public void Hide() => SetTrigger("Hide");

    /// <summary>Grows the treant out of the ground, unless a warning has already begun.</summary>
    public void Appear()
    {
        if (!IsDestroyed && !IsThreatening)
            SetTrigger("Spawn");
    }
}

/// <summary>Shows a treant's teleport: it sinks into the soil and grows up elsewhere, in a circle that fills until then.</summary>
public sealed class TreantNpcView : SimulationView<TreantNpc>, IPoolObjectView
{
    private const float SmokeHeight = 0.5f, LandingRadius = 1;

    /// <summary>Seconds of the clip in which it sinks.</summary>
    private const float SinkDuration = 0.3f;

    private CircleMarker landing = null!;
    private Vector3 sinksAt;
    private float sinking;

    private SkinnedRenderer Mesh => field ??= Object.GetFirstBelow<SkinnedRenderer>()!;

    public void ResetView() => Appear();

    protected override void OnWorldShifted(Vector3 shift) => sinksAt += shift;

    protected override void OnWake()
    {
        base.OnWake();
        landing = GroundWarning.Add<CircleMarker>(Object);
        landing.SetLook(MarkLooks.Arrival);
        landing.SetRadius(LandingRadius);
    }

    protected override void Initialize(TreantNpc component) { }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventMovingObjectBeginTeleport>(HandleBegin);
        Listen<EventMovingObjectFinishTeleport>(HandleFinish);
        Listen<EventNpcAttackWarning>(_ => Appear());
    }

    protected override void HandleControlledDestruction() => Appear();

    /// <summary>The entity is at its new place at once; the figure stays behind until it has sunk.</summary>
    protected override void OnLateUpdate()
    {
        if (sinking <= 0)
            return;
        sinking -= Show.Clock.Delta;
        Mesh.Object.Position = sinksAt;
        Mesh.Enabled = sinking > 0;
    }

    private void HandleBegin(EventMovingObjectBeginTeleport teleport)
    {
        sinksAt = teleport.pos.ToStage();
        sinking = SinkDuration;
        Object.Get<NPCEffectsController>()?.SetVanished(true);
        ShowSmoke(sinksAt);
        if (KelSimulation.Frame is { } frame && frame.TryGet<MovingObject>(EntityRef, out var mover))
            landing.FillFor(mover.Value.teleportMovement.teleportTimer.timeToCount.ToStage());
    }

    private void HandleFinish(EventMovingObjectFinishTeleport teleport) => Show.Tweens.After(teleport.delay.ToStage(), () =>
    {
        if (IsDestroyed)
            return;
        Appear();
        ShowSmoke(Object.Position);
    });

    private void Appear()
    {
        sinking = 0;
        Mesh.Object.LocalPosition = default;
        Mesh.Enabled = true;
        landing.SetActive(false);
        Object.Get<NPCEffectsController>()?.SetVanished(false);
    }

    private static void ShowSmoke(Vector3 position)
        => VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.TreantTeleport)?.Get(null, position + SmokeHeight * Vector3.UnitY)?.Play();
}
