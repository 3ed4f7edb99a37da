using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Passes a frog's events on to its animation and effects controllers.</summary>
public sealed class FrogBossNpcAnimationDataProvider : CharacterAnimationDataProvider<Npc>, IPoolObjectView
{
    private bool isInAir;

    private FrogBossNpcAnimationController Body => field ??= Object.GetFirstBelow<FrogBossNpcAnimationController>()!;
    private FrogBossNpcEffectsController? Effects => EffectsController as FrogBossNpcEffectsController;

    public void ResetView()
    {
        isInAir = false;
        Body.Reset();
    }

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventFrogBossJump>(jump => Leap(jump.duration));
        Listen<EventNpcAttackWarning>(HandleWarning);
        Listen<EventNpcFinishedAttack>(_ => Effects?.Attack(FrogBossAttackType.Jump));
        Listen<EventNpcBossWakeUp>(HandleWaking);
    }

    protected override void HandleControlledDestruction()
    {
        Body.Dead();
        EffectsController.Dead();
    }

    /// <summary>Children leap out of their mother without an event, so the leap is also read from the movement.</summary>
    protected override void OnUpdate()
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<MovingObject>(EntityRef, out var mover))
            return;
        var isJumping = mover.Value.movementState == MovementState.Jump;
        if (isJumping && !isInAir)
            Leap(SpawnJumpDuration(frame));
        else if (!isJumping && isInAir)
            Body.Land();
        isInAir = isJumping;
        EffectsController.SetMovementState(mover.Value.movementState);
        Body.SetAsleep(!isJumping && EnemyStates.IsIn(frame, EntityRef, EnemyStates.Sleep));
        Body.SetStunned(EnemyStates.IsIn(frame, EntityRef, EnemyStates.Stunned));
    }

    private Fixed SpawnJumpDuration(Frame frame)
    {
        var npc = frame.Get<Npc>(EntityRef);
        return frame.Find(npc.npcConfig)?.parameters.GetParameterByLevel(ParameterType.SpawnJumpDuration, npc.npcLevel) ?? 0;
    }

    private void Leap(Fixed duration)
    {
        isInAir = true;
        Body.UseAttack(duration.ToStage());
    }

    private void HandleWarning(EventNpcAttackWarning warning)
    {
        Body.UseAttackWarning(warning.time.ToStage());
        Effects?.AttackWarning(warning.time.ToStage());
    }

    /// <summary>Only the mother was asleep; her children are born awake.</summary>
    private void HandleWaking(EventNpcBossWakeUp waking)
    {
        if (KelSimulation.Frame is not { } frame || frame.Get<FrogBossNpc>(EntityRef).bossSizePercent < 1)
            return;
        Body.InitWakeUp();
        Effects?.WakeUp();
    }
}
