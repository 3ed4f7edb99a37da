using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Forwards an enemy's movement, attacks and death to its animation controller.</summary>
public class NPCAnimationDataProvider : CharacterAnimationDataProvider<Npc>, IPoolObjectView
{
    /// <summary>The speed at which the killing blow scatters the pieces, in units per second.</summary>
    private const float LastPush = 3.4f;

    private EntityHandle lastAggressor = EntityHandle.None;

    protected NPCAnimationController AnimationController => field ??= Object.GetFirstBelow<NPCAnimationController>()!;
    protected NPCEffectsController? NpcEffects => EffectsController as NPCEffectsController;

    /// <summary>A pooled enemy may come back with another champion state.</summary>
    public virtual void ResetView()
    {
        if (KelSimulation.Frame is { } frame && frame.TryGet<Npc>(EntityRef, out var npc))
            NpcEffects?.SetChampion(npc.Value.isChampion, npc.Value.elementalType);
        AnimationController.Reset();
    }

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        if (!EntityRef.IsValid)
            return;
        Listen<EventNpcStartAiming>(HandleAiming);
        Listen<EventNpcUpdateAimTarget>(aim => NpcEffects?.UpdateAimTarget(KelEntityViewUpdater.ViewOf(aim.target)));
        Listen<EventNpcAttackWarning>(HandleWarning);
        Listen<EventNpcPrepareAttack>(HandleAttack);
        Listen<EventNpcPerformedAttack>(_ => NpcEffects?.Strike());
        Listen<EventNpcAttackInterrupted>(HandleInterruption);
        Listen<EventObjectDealDamage>(HandleHit);
    }

    protected virtual void HandleAttack(EventNpcPrepareAttack attack)
    {
        AnimationController.UseAttack();
        NpcEffects?.Attack();
    }

    protected virtual void HandleWarning(EventNpcAttackWarning warning)
    {
        AnimationController.AttackWarning(warning.time.ToStage());
        NpcEffects?.AttackWarning(warning.time.ToStage());
    }

    protected virtual void HandleHit(EventObjectDealDamage hit)
    {
        lastAggressor = hit.aggressor;
        if (!AnimationController.IsThreatening)
            AnimationController.TriggerStagger();
    }

    protected override void HandleControlledDestruction()
    {
        base.HandleControlledDestruction();
        AnimationController.Die(AwayFrom(lastAggressor) * LastPush);
        EffectsController.Dead();
    }

    protected override void OnUpdate()
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<MovingObject>(EntityRef, out var movement))
            return;
        AnimationController.SetMoving(movement.Value.standardMovement.isMoving);
        AnimationController.SetVelocity(movement.Value.standardMovement.visibleMovementSpeed.ToStage());
        AnimationController.SetWaiting(frame.TryGet<Npc>(EntityRef, out var npc) && !npc.Value.aggroData.isAggressive);
    }

    private void HandleAiming(EventNpcStartAiming aiming)
    {
        AnimationController.StartAiming();
        NpcEffects?.StartAiming(KelEntityViewUpdater.ViewOf(aiming.target));
    }

    private void HandleInterruption(EventNpcAttackInterrupted interruption)
    {
        AnimationController.InterruptAttack();
        NpcEffects?.InterruptAttack();
    }
}
