using Cairnfall.App.Match;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Passes the troll's events and movement on to his animation and effects controllers.</summary>
public sealed class TrollBossNpcAnimationDataProvider : CharacterAnimationDataProvider<Npc>, IPoolObjectView
{
    private bool wasDazed;

    private TrollBossNpcAnimationController Body => field ??= Object.GetFirstBelow<TrollBossNpcAnimationController>()!;
    private TrollBossNpcEffectsController? Effects => EffectsController as TrollBossNpcEffectsController;

    public void ResetView() => Body.Reset();

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventNpcAttackWarning>(HandleWarning);
        Listen<EventNpcPrepareAttack>(HandleAttack);
        Listen<EventNpcPerformedAttack>(_ => Effects?.Strike(TrollAttack.Of(EntityRef).Type));
        Listen<EventProjectileCreated>(_ => Effects?.Stamp());
        Listen<EventNpcPrepareRotation>(_ => Body.SetTurning(true));
        Listen<EventNpcFinishRotation>(_ => Body.SetTurning(false));
        Listen<EventNpcFinishedAttack>(HandleFinish);
        Listen<EventNpcBossWakeUp>(HandleWaking);
        Listen<EventEntityBackToPool>(_ => Effects?.LeaveSleeper());
    }

    protected override void HandleControlledDestruction()
    {
        Body.Dead();
        EffectsController.Dead();
    }

    protected override void OnUpdate()
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<MovingObject>(EntityRef, out var mover)
            || !frame.TryGet<TrollBossNpc>(EntityRef, out var troll))
            return;
        Body.SetMoving(mover.Value.standardMovement.isMoving);
        Body.SetVelocity(mover.Value.standardMovement.visibleMovementSpeed.ToStage());
        // He runs from the first step of the charge, a moment before it hurts.
        Body.SetCharging(troll.Value.isAttacking && troll.Value.attackType == TrollBossAttackType.Charge);
        Body.SetAsleep(EnemyStates.IsIn(frame, EntityRef, EnemyStates.Sleep));
        Body.SetStunned(EnemyStates.IsIn(frame, EntityRef, EnemyStates.Stunned));
        FollowDaze(EnemyStates.IsIn(frame, EntityRef, EnemyStates.Dazed));
    }

    private void FollowDaze(bool isDazed)
    {
        if (isDazed && !wasDazed && !Body.IsDead)
        {
            Body.Daze();
            Effects?.Bump();
            Object.Get<TrollBossSFXController>()?.Bump();
        }
        wasDazed = isDazed;
    }

    private void HandleWarning(EventNpcAttackWarning warning)
    {
        Body.UseAttackWarning(TrollAttack.Of(EntityRef).Type, warning.time.ToStage());
        Effects?.AttackWarning(warning.time.ToStage());
    }

    private void HandleAttack(EventNpcPrepareAttack attack)
    {
        var type = TrollAttack.Of(EntityRef).Type;
        Body.UseAttack(type);
        Effects?.Attack(type);
        Body.SetTurning(false);
    }

    private void HandleFinish(EventNpcFinishedAttack finish)
    {
        Body.FinishAttack();
        Body.SetTurning(false);
        Effects?.FinishAttack();
    }

    private void HandleWaking(EventNpcBossWakeUp waking)
    {
        Body.InitWakeUp();
        Effects?.WakeUp();
    }
}
