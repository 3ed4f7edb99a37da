/*
 * A kamikaze's blast runs in three steps. NpcAttack takes the body off its standard layer and
 * schedules a query, PrePhysicsUpdate files a sphere overlap under it, and Update, once the result
 * can be read, deals the blast and then kills the kamikaze. The steps are linked only by
 * physicIndex, so resetting that field calls off a blast under way. A hit received earlier raises
 * ActivateAttack, which the KamikazeFighter graph answers by going over to its attack.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct KamikazeNpc : IComponent, ICharacterLifecycle
{
    /// <summary>Radius of the explosion.</summary>
    public Fixed collisionRadius;
    public PhysicQueryIndex physicIndex;
    public Fixed pushTime, pushMomentum;

    /// <summary>It has blown itself up in this life.</summary>
    public FrameBool hasBurst;

    public void OnPermanentDeath(Frame frame, EntityHandle entity)
    {
        // A death between scheduling and reading would leave the query pending, and the enemy
        // could explode in its next life. The layer is put back here because nothing else undoes
        // the change made by NpcAttack.
        physicIndex = default;
        NpcLayer.Restore(frame, entity);
    }

    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => OnPermanentDeath(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}

/// <summary>The kamikaze's rule: it blows itself up and hurts heroes and enemies alike. Any hit lights its fuse.</summary>
public sealed class KamikazeNpcSystem : BaseNpcSystem<KamikazeNpc>, INpcReceivedDamage
{
    public void OnNpcReceivedDamage(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details)
    {
        // Targets that are dead or already attacking get no event, so a second hit does not light
        // the fuse again.
        if (frame.HasNot<DeadObject>(target) && !BlackboardUtils.GetIsAttackingState(frame, target)
            && frame.TryGet<StateMachineAgent>(target, out var agent))
            agent.Value.Raise(frame, target, KamikazeFighter.ActivateAttack, new AIContext(frame, target));
    }

    protected override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref KamikazeNpc kamikaze, NpcConfig config)
    {
        var numbers = config.parameters.At(npc.npcLevel);
        npc.damage = config.GetDamageValue(npc.npcLevel);
        kamikaze.collisionRadius = numbers[CollisionRadius];
        kamikaze.pushMomentum = numbers[PushMomentum];
        kamikaze.pushTime = numbers[PushTime];
        // Nothing else lowers this flag; without the reset, a component used for another life
        // would begin it as already burst.
        kamikaze.hasBurst = false;
    }

    protected override void OnWarningReceived(Frame frame, EntityHandle entity, ref Npc npc, ref KamikazeNpc kamikaze)
    {
        ref var mover = ref frame.Get<MovingObject>(entity);
        // The marker takes its direction and speed from the mover and not from the aim. Without a
        // target position no marker is placed.
        if (npc.attackingData.targetPosition.isAvailable)
            DangerMarker.AddDynamicDanger(
                frame, entity, npc.damage, kamikaze.collisionRadius, LayerUtils.GetNpcLancerMask(frame), mover.currentFrameMovement,
                mover.standardMovement.baseSpeed);
    }

    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref KamikazeNpc kamikaze)
    {
        // From here until its death the enemy can no longer be hit, so the blast, once scheduled,
        // is not cut short by ordinary damage.
        NpcLayer.Leave(frame, entity);
        kamikaze.physicIndex.Schedule();
    }

    protected override void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref Npc npc, ref KamikazeNpc kamikaze)
    {
        // The sphere is centred on where the enemy stands now, which can differ from where it
        // stood when the attack was scheduled.
        if (kamikaze.physicIndex.IsScheduled)
            kamikaze.physicIndex.SetIndex(frame, frame.Physics.FileOverlap(
                SimShape.Sphere(kamikaze.collisionRadius), frame.Get<SimTransform>(entity).Position, FixedQuat.Identity,
                LayerUtils.GetDestroyableObjectsMask(frame)));
    }

    protected override void Update(Frame frame, EntityHandle entity, ref Npc npc, ref KamikazeNpc kamikaze)
    {
        if (!kamikaze.physicIndex.IsReadyToRead(frame))
            return;
        var hits = frame.Physics.Hits(kamikaze.physicIndex.VerboseRead(frame));
        // The hits are fetched first and the index is cleared before any damage is dealt, so the
        // same result cannot set off a second blast.
        kamikaze.physicIndex.Clear();
        new Attack(entity, npc.damage, Blow).AddMultipleTargets(hits).MarkAsExplosion().TryAddMultipleElementals(frame)
            .AddPushSource(frame.Get<SimTransform>(entity).Position, kamikaze.pushMomentum, kamikaze.pushTime).Perform(frame);
        frame.Events.KamikazeExplode(entity);
        // The flag goes up before the killing blow, so code that runs on this death already sees
        // it. The health is read after the blast, so the damage matches what is left at that
        // moment.
        kamikaze.hasBurst = true;
        new Attack(EntityHandle.None, frame.Get<LivingObject>(entity).GetHealthWithArmor(frame), DamageType.Inevitable)
            .AddSingleTarget(entity).Perform(frame);
    }
}

/// <summary>The kamikaze's graph: a fighter whose fuse, once lit, is put out only by a stun.</summary>
public sealed class KamikazeFighter : Fighter
{
    public static readonly MachineEvent ActivateAttack = new("ActivateAttack");

    public KamikazeFighter() : base(givesUpWithoutPrey: false)
    {
        // A hit can come in any tick. The warning starts at the next graph update, so that it lasts exactly as long as it announces.
        var lit = Attack.State("Lit");
        // The event is answered both asleep and hunting, so a hit sets off even a kamikaze that
        // has noticed nobody.
        Sleep.On(ActivateAttack, goTo: lit);
        Hunt.On(ActivateAttack, goTo: lit);
        lit.OnEnter(Stand, Aim).GoTo(Warn);
    }
}
