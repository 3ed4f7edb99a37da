namespace Cairnfall.Sim;

// The steps of an enemy's attack. The graph decides when each step happens, the kind's rule what it does, and events tell the views.
// A warning raises its signal before its event, so that the danger marker exists before it is shown.

/// <summary>Writes to the blackboard whether the enemy may attack: it is awake and its cooldown is over.</summary>
public sealed class NpcOffenseUpdate : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        ref var npc = ref mind.Npc;
        if (!npc.firstOffenceReported)
        {
            npc.firstOffenceReported = true;
            frame.Events.NpcFirstOffence(entity);
        }
        BlackboardUtils.SetCanAttack(
            frame, entity, npc.aggroData.isAggressive && npc.attackCooldownTimer.NotStartedOrCompleted(frame));
    }
}

public sealed class AimingStart(NodeParameter<Fixed> aimingDuration) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        BlackboardUtils.SetIsAttackingState(frame, entity, true);
        frame.Events.NpcStartAiming(entity, aimingDuration.Of(frame, entity), BlackboardUtils.GetTargetEnemy(frame, entity));
    }
}

public sealed class UpdateAimTarget : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) =>
        frame.Events.NpcUpdateAimTarget(entity, BlackboardUtils.GetTargetEnemy(frame, entity));
}

public sealed class AttackWarning(NodeParameter<Fixed> warningDuration) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        frame.Signals.NpcAttackWarning(entity);
        frame.Events.NpcAttackWarning(entity, warningDuration.Of(frame, entity));
    }
}

public sealed class PrepareAttack : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) => frame.Events.NpcPrepareAttack(entity);
}

public sealed class PerformAttack : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        frame.Events.NpcPerformedAttack(entity);
        frame.Signals.NpcAttack(entity, ref mind.Npc);
    }
}

public sealed class FinishAttack : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        frame.Signals.NpcFinishedAttacking(entity);
        frame.Events.NpcFinishedAttack(entity);
    }
}

/// <summary>Raises the "attack interrupted" event, even when the attack had already finished.</summary>
public sealed class AttackExit : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        mind.Npc.attackingData.dealDamageDelayTimer.StopTimer();
        mind.Npc.attackingData.delayOnExitAttackTimer.StopTimer();
        frame.Events.NpcAttackInterrupted(entity);
        BlackboardUtils.SetIsAttackingState(frame, entity, false);
    }
}

public sealed class ResetAttackCooldown : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) => mind.Npc.attackCooldownTimer.StartTimer(frame);
}

/// <summary>Restarts the shaman's summoning cooldown.</summary>
public sealed class ResetSpawnCooldown : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (frame.TryGet<ShamanNpc>(entity, out var shaman))
            shaman.Value.spawnCooldownTimer.StartTimer(frame);
    }
}

/// <summary>A stagger starts the same cooldown as a finished attack.</summary>
public sealed class StaggerEnter : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        mind.Npc.attackCooldownTimer.StartTimer(frame);
        BlackboardUtils.SetCanAttack(frame, entity, false);
    }
}
