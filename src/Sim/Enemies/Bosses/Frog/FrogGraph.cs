using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// <summary>The state machine of frogs of every size. A stun holds a frog only while it sits, so a marked landing always comes.</summary>
public sealed class FrogGraph : EnemyGraph
{
    /// <summary>Frogs are aggressive from birth, so only these events wake one.</summary>
    public static readonly MachineEvent FrogAwake = new("FrogAwake"), ForceActive = new("ForceActive");

    /// <summary>Settings of its AIConfig: how near to the prey it wants to land, and for how many seconds it searches.</summary>
    private static readonly AISetting<Fixed> GoodLanding = new("GoodLanding"), PickDuration = new("PickDuration");

    public FrogGraph()
    {
        var sleep = State("Sleep");
        var wake = State("Wake");
        var sit = State("Sit");
        var attack = State("Attack");
        var pick = attack.State("Pick");
        var crouch = attack.State("Crouch");
        var fly = attack.State("Fly");
        var stunned = State("Stunned");

        sleep.OnEnter(new RotateToEntrance()).On(FrogAwake, goTo: wake).On(ForceActive, goTo: wake);
        wake.OnEnter(new BossWakeUp()).OnUpdate(LookAround).GoTo(sit, when: After(BossWakeUpDuration));
        sit.OnUpdate([.. LookAround, FacePrey]).GoTo(stunned, when: IsStunned).GoTo(attack, MayAttack, PreyLives);
        stunned.OnEnter(new StaggerEnter()).GoTo(sit, when: !IsStunned);

        attack.OnExit(EndAttack);
        pick.OnEnter(new FrogBossAttackDecisionMaker()).OnUpdate(new FindJumpTargetPosition(JumpRadius, JumpPosition, JumpFound))
            .GoTo(crouch, when: new Ask(IsLandingGood)).GoTo(crouch, when: After(PickDuration));
        crouch.OnEnter(new RotateToPosition(JumpPosition, TrickTimer, 0), new AttackWarning(AttackWarningDuration), new PerformAttack())
            .GoTo(fly, when: After(AttackWarningDuration));
        fly.OnEnter(new PerformFrogJump(JumpPosition, AttackDuration, JumpHeight)).GoTo(sit, when: After(AttackDuration));
    }

    /// <summary>The search draws any point on a circle. A good one lies near the prey, or half a leap nearer to it than the frog.</summary>
    private static bool IsLandingGood(Frame frame, EntityHandle entity)
    {
        if (!frame.TryGet<SimTransform>(GetTargetEnemy(frame, entity), out var prey))
            return false;
        var now = FixedVec2.Distance(frame.Get<SimTransform>(entity).Position.XZ, prey.Value.Position.XZ);
        var then = FixedVec2.Distance(GetFrogJumpPosition(frame, entity).XZ, prey.Value.Position.XZ);
        return then <= ((NodeParameter<Fixed>)GoodLanding).Of(frame, entity) || then <= now - Get(frame, entity, JumpRadius) / 2;
    }
}

public sealed class FrogMemory() : BlackboardLayout(
    Target, DistanceToTarget, CanAttack, IsAttacking, AttackCooldown, CurrentAttackType, AttackDuration, AttackWarningDuration,
    BossWakeUpDuration, JumpRadius, JumpHeight, JumpPosition, JumpFound);

/// <summary>Chooses the frog's only attack and writes its times to the blackboard.</summary>
public sealed class FrogBossAttackDecisionMaker : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGet<FrogBossNpc>(entity, out var frog))
            return;
        frog.Value.attackType = FrogBossAttackType.Jump;
        frog.Value.attackConfigRef = FrogBossNpc.GetAttackConfigRef(frame.Find(mind.Npc.npcConfig)!, FrogBossAttackType.Jump);
        if (frog.Value.GetCurrentAttack(frame) is not { } leap)
            return;
        var level = mind.Npc.npcLevel;
        SetCurrentAttackDuration(frame, entity, leap.GetAttackDurationValue(level));
        SetCurrentAttackWarningDuration(frame, entity, leap.GetAttackWarningDurationValue(level));
        SetCurrentAttackType(frame, entity, (int)FrogBossAttackType.Jump);
        SetFrogJumpHeight(frame, entity, leap.customAttackParams.At(level)[ParameterType.JumpHeight]);
        SetIsAttackingState(frame, entity, true);
    }
}

/// <summary>Starts the leap. The event is raised even when the frog is still in the air and the leap is refused.</summary>
public sealed class PerformFrogJump(
    NodeParameter<FixedVec3> jumpPosition, NodeParameter<Fixed> jumpDuration, NodeParameter<Fixed> jumpHeight) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        var duration = jumpDuration.Of(frame, entity);
        frame.Get<MovingObject>(entity).TryPerformJump(
            frame, mind.Transform.Position, jumpPosition.Of(frame, entity), jumpHeight.Of(frame, entity), duration);
        frame.Events.FrogBossJump(entity, duration);
    }
}
