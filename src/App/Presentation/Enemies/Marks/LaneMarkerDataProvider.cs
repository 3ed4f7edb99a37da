using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Base of the views that mark a straight run: shows the lane from the warning until the run begins.</summary>
public abstract class LaneMarkerDataProvider<T> : SimulationView<T> where T : unmanaged, IComponent
{
    private NpcDirectionMarker directionMarker = null!;

    /// <summary>Width and length in units; null if this attack is no run.</summary>
    protected abstract (float Width, float Length)? LaneOf(Frame frame, in Npc npc, in T own);

    /// <summary>The lane's opacity after it is full, until the attack is finished. See GroundWarning.Afterglow.</summary>
    protected virtual float Afterglow => 0;

    protected override void OnWake()
    {
        base.OnWake();
        directionMarker = GroundWarning.Add<NpcDirectionMarker>(Object);
        directionMarker.Afterglow = Afterglow;
    }

    protected override void Initialize(T component) { }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventNpcAttackWarning>(HandleWarning);
        Listen<EventNpcFinishedAttack>(_ => directionMarker.HidePointer());
    }

    protected override void HandleControlledDestruction() => directionMarker.HidePointer();

    /// <summary>In a shared match a rollback may move the enemy's target, so the lane is aimed again until it is full.</summary>
    protected override void OnUpdate()
    {
        if (KelSimulation.Game is { IsShared: true } && directionMarker is { Object.Active: true, Fill: < 1 })
            TryAim();
    }

    private void HandleWarning(EventNpcAttackWarning warning)
    {
        if (TryAim())
            directionMarker.ShowPointer(warning.time.ToStage());
    }

    private bool TryAim()
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<T>(EntityRef, out var own) || !frame.TryGet<Npc>(EntityRef, out var npc)
            || LaneOf(frame, npc.Value, own.Value) is not var (width, length))
            return false;
        directionMarker.DefaultWidth = width;
        directionMarker.Range = length;
        directionMarker.Dir3D = npc.Value.attackingData.dirToTarget.ToStage();
        directionMarker.SetPointerLength(length);
        return true;
    }
}

/// <summary>Marks a spearman's lunge, and the pike's reach beyond it.</summary>
public sealed class SpearManMarkerDataProvider : LaneMarkerDataProvider<SpearManNpc>
{
    protected override (float Width, float Length)? LaneOf(Frame frame, in Npc npc, in SpearManNpc own)
    {
        var reach = HurtReach.Of(own.sphereCastRadius);
        var lunge = HurtReach.FreeWay(
            frame, EntityRef, npc.attackingData.dirToTarget, own.attackMoveDistance, LayerUtils.GetDashObstaclesMask(frame));
        return (2 * reach, (lunge + own.sphereCastRange).ToStage() + reach);
    }
}

/// <summary>Marks a lancer's run up to the first wall. The run is long, so the lane stays faintly while it lasts.</summary>
public sealed class LancerMarkerDataProvider : LaneMarkerDataProvider<LancerNpc>
{
    protected override float Afterglow => 0.55f;

    protected override (float Width, float Length)? LaneOf(Frame frame, in Npc npc, in LancerNpc own)
    {
        var seconds = frame.Find(frame.Get<StateMachineAgent>(EntityRef).config)?.Get<Fixed>("RestDuration") ?? 0;
        var run = HurtReach.FreeWay(frame, EntityRef, npc.attackingData.dirToTarget, own.attackMoveSpeed * seconds,
            LayerUtils.GetWallsMask(frame));
        return (2 * HurtReach.Of(own.chargeColiderRadius), run.ToStage());
    }
}
