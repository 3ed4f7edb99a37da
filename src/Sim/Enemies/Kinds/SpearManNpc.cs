using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct SpearManNpc : IComponent, ICharacterLifecycle
{
    public PhysicQueryIndex attackQueryIndex;
    public Fixed attackMoveDistance;
    public Fixed attackMoveSpeed;

    /// <summary>The spear: a sphere that is swept ahead of the body.</summary>
    public Fixed sphereCastRadius, sphereCastRange;

    public void OnPermanentDeath(Frame frame, EntityHandle entity)
    {
        attackQueryIndex = default;
        NpcLayer.Restore(frame, entity);
    }

    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => OnPermanentDeath(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}

/// <summary>The spearman's rule: a lunge of fixed length that ends at the first target it strikes.</summary>
public sealed class SpearManNpcSystem : BaseNpcSystem<SpearManNpc>
{
    /// <summary>Ticks between two sweeps of the spear.</summary>
    private const int SweepPeriod = 2;

    protected override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref SpearManNpc spearman, NpcConfig config)
    {
        var numbers = config.parameters.At(npc.npcLevel);
        var duration = numbers[AttackMoveDuration];
        npc.damage = config.GetDamageValue(npc.npcLevel);
        spearman.sphereCastRadius = numbers[SphereCastRadius];
        spearman.sphereCastRange = numbers[SphereCastRange];
        spearman.attackMoveDistance = numbers[AttackMoveDistance];
        spearman.attackMoveSpeed = duration == 0 ? 0 : spearman.attackMoveDistance / duration;
    }

    protected override void OnWarningReceived(Frame frame, EntityHandle entity, ref Npc npc, ref SpearManNpc spearman)
    {
        if (npc.attackingData.targetPosition.isAvailable)
            DangerMarker.AddDynamicDanger(
                frame, entity, npc.damage, spearman.sphereCastRadius, LayerUtils.GetNpcLancerMask(frame), npc.attackingData.dirToTarget,
                spearman.attackMoveSpeed);
    }

    /// <summary>Only the end of the dash restores the layer, so the layer stays as it is when no dash starts.</summary>
    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref SpearManNpc spearman)
    {
        ref var mover = ref frame.Get<MovingObject>(entity);
        if (mover.TryPerformDash(npc.attackingData.dirToTarget, spearman.attackMoveDistance, spearman.attackMoveSpeed))
            NpcLayer.Leave(frame, entity);
    }

    protected override void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref Npc npc, ref SpearManNpc spearman)
    {
        if (frame.Get<MovingObject>(entity).movementState == MovementState.Dash && frame.Number % SweepPeriod == 0)
            spearman.attackQueryIndex.SetIndex(frame, frame.Physics.FileSweep(
                spearman.sphereCastRadius, npc.GetGlobalWeaponPosition(frame), npc.attackingData.dirToTarget * spearman.sphereCastRange,
                LayerUtils.GetNpcTargetsMask(frame), QueryFlags.Solids));
    }

    protected override void Update(Frame frame, EntityHandle entity, ref Npc npc, ref SpearManNpc spearman)
    {
        ref var mover = ref frame.Get<MovingObject>(entity);
        if (mover.dashMovement.dashFinishedOneFrame)
            NpcLayer.Restore(frame, entity);
        if (!spearman.attackQueryIndex.IsReadyToRead(frame))
            return;
        var hits = frame.Physics.Hits(spearman.attackQueryIndex.VerboseRead(frame));
        spearman.attackQueryIndex.Clear();
        if (hits.Count == 0)
            return;
        mover.StopDash();
        new Attack(entity, npc.damage, Blow).AddMultipleTargets(hits).TryAddMultipleElementals(frame).Perform(frame);
    }
}

/// <summary>The spearman's graph: a fighter that circles its prey while its attack cools down.</summary>
public sealed class SpearManFighter : Fighter
{
    private static readonly AISetting<Fixed> SidestepNearest = new("SidestepNearest"), SidestepFarthest = new("SidestepFarthest");

    public SpearManFighter()
    {
        var sidestep = Hunt.State("Sidestep");
        Hunt.GoTo(sidestep, PreyLives, PreyNearerThan(AttackReach), !MayAttack);
        sidestep.OnEnter(new RejectCurrentPath()).OnUpdate(new StrafePathfinding(Prey, SidestepNearest, SidestepFarthest))
            .GoTo(Hunt, when: MayAttack).GoTo(Hunt, when: !PreyLives);
    }
}
