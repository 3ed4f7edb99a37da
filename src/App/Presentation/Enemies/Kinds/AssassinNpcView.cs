/*
 * Hides an assassin between the simulation's begin and finish events for a teleport, and draws a
 * trail between the two places meanwhile. The begin handler puts smoke at the start, hides the
 * mesh and sends the trail off; the finish handler waits for the event's delay, then shows the
 * figure and puts smoke where it stands. A reset, an attack warning and a controlled destruction
 * also lead to `Appear`, so a teleport that is cut short leaves no hidden figure behind.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Shows an assassin's teleport: it vanishes in smoke, and a trail flies to where it will step out.</summary>
public sealed class AssassinNpcView : SimulationView<AssassinNpc>, IPoolObjectView
{
    private const float SmokeHeight = 0.5f, TrailHeight = 0.7f;

    private static readonly Color shade = Color.Hex(0x4A3A78, 0.85f), gone = Color.Hex(0x8A5FD0, 0);

    private SceneObject trail = null!;

    /// <summary>Only the renderer is hidden: the animation keeps running, as the next pose may be a warning.</summary>
    private SkinnedRenderer Mesh => field ??= Object.GetFirstBelow<SkinnedRenderer>()!;

    /// <summary>In seconds.</summary>
    public static float TeleportDurationOf(EntityHandle assassin)
        => KelSimulation.Frame is { } frame && frame.TryGet<StateMachineAgent>(assassin, out var agent)
            && frame.Find(agent.Value.config)?.Get<Fixed>("TeleportDuration") is { } duration ? duration.ToStage() : 0;

    public void ResetView() => Appear();

    protected override void OnWake()
    {
        base.OnWake();
        // The trail has no parent, so it moves independently of the assassin and has to be
        // destroyed by hand in `OnDestroyed`.
        trail = new SceneObject("Trail") { Active = false };
        trail.Add(new Trail { Lifetime = 0.3f, Across = new Vector3(0, 0.9f, 0), Colors = [shade, gone] });
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        trail.Destroy();
    }

    protected override void Initialize(AssassinNpc component) { }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventMovingObjectBeginTeleport>(HandleBegin);
        Listen<EventMovingObjectFinishTeleport>(HandleFinish);
        // A warning must be seen, so the figure is shown at once even if the delay after the
        // teleport is still running.
        Listen<EventNpcAttackWarning>(_ => Appear());
    }

    protected override void HandleControlledDestruction() => Appear();

    private void HandleBegin(EventMovingObjectBeginTeleport teleport)
    {
        var (from, to, duration) = (teleport.pos.ToStage(), teleport.targetPos.ToStage(), TeleportDurationOf(EntityRef));
        ShowSmoke(from);
        Mesh.Enabled = false;
        Object.Get<NPCEffectsController>()?.SetVanished(true);
        // The trail is placed before it is switched on, so that it starts at the smoke and not
        // where its last flight ended.
        trail.Position = from + TrailHeight * Vector3.UnitY;
        trail.Active = true;
        trail.TweenMove(to + TrailHeight * Vector3.UnitY, duration);
    }

    private void HandleFinish(EventMovingObjectFinishTeleport teleport)
        => Show.Tweens.After(teleport.delay.ToStage(), () =>
        {
            // The callback runs after a delay, by which time the view may have been destroyed.
            if (IsDestroyed)
                return;
            Appear();
            ShowSmoke(Object.Position);
        });

    /// <summary>
    /// Undoes all that `HandleBegin` hid or showed. It may be called repeatedly, or without a
    /// teleport before it.
    /// </summary>
    private void Appear()
    {
        trail.Active = false;
        Mesh.Enabled = true;
        Object.Get<NPCEffectsController>()?.SetVanished(false);
    }

    private void ShowSmoke(Vector3 position)
        => VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.Teleport)?.Get(null, position + SmokeHeight * Vector3.UnitY)?.Play();
}
