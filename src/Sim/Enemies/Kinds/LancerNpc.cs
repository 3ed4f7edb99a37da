/*
 * A charge consists of the flag isAttacking, which makes the lancer dangerous, and the graph's
 * Rest state, which moves it. NpcAttack raises the flag; while it is up, PrePhysicsUpdate files an
 * overlap at the weapon and Update passes the result to Ram, which hurts new victims. The charge
 * ends through EndCharge, whether the graph finishes the attack, the lancer dies or Crash stuns
 * it. Crash also raises StopMovement, because lowering the flag alone would not take the graph out
 * of Rest.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct LancerNpc : IComponent, ICharacterLifecycle
{
    public PhysicQueryIndex attackQueryIndex;
    public Fixed attackMoveSpeed;

    /// <summary>Seconds for which it stands dazed after running into a wall.</summary>
    public Fixed stunTime;
    public Fixed chargeColiderRadius;
    /// <summary>
    /// Remembers whom the present charge has already hit. NpcAttack empties it before each charge.
    /// </summary>
    public ChargeData chargeData;

    /// <summary>True while the charge runs.</summary>
    public FrameBool isAttacking;
    public Fixed pushTime, pushMomentum;

    /// <summary>Seconds for which its victims are stunned.</summary>
    public Fixed stunDuration;

    // No rule uses these: a charge hurts from its first tick.
    public Fixed chargeColisionDelay;
    public FrameBool isCharging;
    public Timer castingTimer;

    public void OnPermanentDeath(Frame frame, EntityHandle entity) => EndCharge(frame, entity);
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => EndCharge(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    /// <summary>The lancer is harmless again, walks at its own speed and is blocked by other characters.</summary>
    internal void EndCharge(Frame frame, EntityHandle entity)
    {
        isAttacking = false;
        // Without this reset, a result filed in this charge could be read after the flag goes up
        // again, and the next charge would hit whoever stood at the old place.
        attackQueryIndex = default;
        ref var mover = ref frame.Get<MovingObject>(entity);
        // The speed comes from the config and not from a saved value, so running this twice, for
        // instance at a crash and then at death, gives the same result.
        mover.standardMovement.baseSpeed = frame.Find(frame.Get<Npc>(entity).npcConfig)!.movementData.maxMovementSpeed;
        mover.StandardMovementMask = LayerUtils.GetAllObstaclesMask(frame);
    }
}

/// <summary>The lancer's rule: its charge rams each target once, and ends in a stun at a wall, an explosive or another lancer.</summary>
public sealed class LancerNpcSystem : BaseNpcSystem<LancerNpc>
{
    protected override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref LancerNpc lancer, NpcConfig config)
    {
        var numbers = config.parameters.At(npc.npcLevel);
        npc.damage = config.GetDamageValue(npc.npcLevel);
        lancer.chargeData.ForgetVictims(frame);
        lancer.chargeColiderRadius = numbers[ChargeColiderRadius];
        lancer.stunDuration = numbers[StunDuration];
        lancer.pushTime = numbers[PushTime];
        lancer.pushMomentum = numbers[PushMomentum];
        lancer.attackMoveSpeed = numbers[AttackMoveSpeed];
        lancer.stunTime = numbers[StunTime];
    }

    /// <summary>
    /// The charge gets its speed here: MoveToDirection in the graph reads it from the blackboard,
    /// not from the component.
    /// </summary>
    protected override void FillBlackboard(Frame frame, EntityHandle entity, ref Npc npc, ref LancerNpc lancer) =>
        BlackboardUtils.SetAttackSpeed(frame, entity, lancer.attackMoveSpeed);

    /// <summary>The lancer stands still while it warns, so the danger points where it aims.</summary>
    protected override void OnWarningReceived(Frame frame, EntityHandle entity, ref Npc npc, ref LancerNpc lancer)
    {
        if (npc.attackingData.targetPosition.isAvailable)
            DangerMarker.AddDynamicDanger(
                frame, entity, npc.damage, lancer.chargeColiderRadius, LayerUtils.GetNpcLancerMask(frame), npc.attackingData.dirToTarget,
                lancer.attackMoveSpeed);
    }

    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref LancerNpc lancer)
    {
        // Without a target position the flag stays down, and with it the overlaps and the damage.
        if (!npc.attackingData.targetPosition.isAvailable)
            return;
        lancer.isAttacking = true;
        lancer.chargeData.ForgetVictims(frame);
        // Characters stop blocking the lancer, so it runs through its victims instead of halting
        // at the first. EndCharge puts the full mask back.
        frame.Get<MovingObject>(entity).StandardMovementMask = LayerUtils.GetObstaclesWithoutCharactersMask(frame);
    }

    protected override void OnFinishedAttack(Frame frame, EntityHandle entity, ref Npc npc, ref LancerNpc lancer) =>
        lancer.EndCharge(frame, entity);

    protected override void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref Npc npc, ref LancerNpc lancer)
    {
        if (!lancer.isAttacking)
            return;
        var transform = frame.Get<SimTransform>(entity);
        // The offset's Z is laid along the facing and its Y straight up, while X is not used. An
        // offset of (1, 1, 2) puts the centre 2 units ahead and 1 unit above the position.
        var horns = transform.Position + transform.Rotation.Forward * npc.weaponOffset.Z + FixedVec3.Up * npc.weaponOffset.Y;
        lancer.attackQueryIndex.SetIndex(frame, frame.Physics.FileOverlap(
            SimShape.Sphere(lancer.chargeColiderRadius), horns, FixedQuat.Identity, LayerUtils.GetNpcLancerMask(frame)));
    }

    protected override void Update(Frame frame, EntityHandle entity, ref Npc npc, ref LancerNpc lancer)
    {
        if (!lancer.isAttacking)
            return;
        // Standing still during a charge counts as running into a wall. It is tested before the
        // overlap, so a tick that ends this way rams nobody: Crash drops the filed query.
        if (SimulationHacks.uHacks.IsNotMoving(frame, entity, ref frame.Get<AI>(entity)))
            Crash(frame, entity, ref lancer);
        else if (lancer.attackQueryIndex.IsReadyToRead(frame))
            Ram(frame, entity, npc, ref lancer);
    }

    /// <summary>The victims are collected first: a hit can kill the lancer, which frees its set.</summary>
    private static void Ram(Frame frame, EntityHandle entity, in Npc npc, ref LancerNpc lancer)
    {
        using var victims = frame.Rent<EntityHandle>();
        var isStopped = false;
        foreach (ref readonly var hit in frame.Physics.Hits(lancer.attackQueryIndex.VerboseRead(frame)))
        {
            // The sphere can touch the lancer's own body, which carries LancerNpc and would stop
            // the charge at once.
            if (hit.Entity == entity)
                continue;
            // The loop goes on after an obstacle is found, so everyone touched in the same tick is
            // still hit.
            isStopped |= hit.IsStatic || frame.Has<ExplosiveObject>(hit.Entity) || frame.Has<LancerNpc>(hit.Entity);
            // TryAddVictim stands last because it also records: walls and enemies must not enter
            // the set. A hero touched for five ticks in a row is added in the first and refused in
            // the other four. An explosive that is not an Npc both stops the charge and is hurt.
            if (!hit.IsStatic && frame.HasNot<Npc>(hit.Entity) && lancer.chargeData.TryAddVictim(frame, hit.Entity))
                victims.Add(hit.Entity);
        }
        lancer.attackQueryIndex.Clear();
        // The crash comes before the blows, because a blow can kill the lancer and the stun must
        // not follow its death.
        if (isStopped)
            Crash(frame, entity, ref lancer);
        foreach (var victim in victims)
        {
            new Attack(entity, npc.damage, Blow).AddSingleTarget(victim).AddStun(lancer.stunDuration)
                .AddPushDirection(ChargeData.GetPushDirection(frame, npc, victim), lancer.pushMomentum, lancer.pushTime).Perform(frame);
        }
    }

    private static void Crash(Frame frame, EntityHandle entity, ref LancerNpc lancer)
    {
        // The order matters. The charge is ended first, then the stun is recorded twice, as a
        // timed modifier and as a blackboard value for the graph. The event comes last; raised
        // earlier, it could bring the graph into Stunned while the blackboard still says
        // otherwise.
        lancer.EndCharge(frame, entity);
        frame.Get<AllModifiersComponent>(entity).ActivateModifier(frame, ModifierType.Stun, lancer.stunTime);
        BlackboardUtils.SetStunStatus(frame, entity, true);
        frame.Get<StateMachineAgent>(entity).Raise(frame, entity, LancerFighter.StopMovement, new AIContext(frame, entity));
    }
}

/// <summary>The lancer's graph: a fighter that charges straight ahead in place of resting.</summary>
public sealed class LancerFighter : Fighter
{
    public static readonly MachineEvent StopMovement = new("StopMovement");

    /// <summary>
    /// The direction is found once on entry and then only read, so the lancer does not turn after a
    /// prey that steps aside. Avoidance would bend the path and is off for the run; OnExit turns it
    /// on again whether the state ends by itself or by StopMovement.
    /// </summary>
    public LancerFighter() =>
        Rest.OnEnter(new DisableAvoidanceAgent(), new FindChargeMoveDirection(BlackboardUtils.ChargeDirection))
            .OnUpdate(new MoveToDirection(BlackboardUtils.AttackSpeed, BlackboardUtils.ChargeDirection))
            .OnExit(new EnableAvoidanceAgent())
            .On(StopMovement, goTo: Stunned);
}
