/*
 * Connects a frog's life to its family's container and to its landing effect. Creation records the
 * full-size collider and resizes the frog, and the blackboard receives the numbers for its leaps.
 * An attack creates a landing effect at the place stored on the blackboard, and that effect, not
 * the frog, deals the damage. Wounds and deaths reach the container only while it exists and is
 * not dead; after that, frogs neither pass on damage nor split.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The rule of one frog: it marks where it will land, passes its wounds to the family's container and splits on death.</summary>
public sealed class FrogBossNpcSystem : BaseNpcSystem<FrogBossNpc>, IBoss, INpcReceivedDamage, INpcDied
{
    public void OnAgressionEnabled(Frame frame, EntityHandle bossRef)
    {
        BossWakeUp.Trigger(frame, bossRef, FrogGraph.FrogAwake);
        frame.Events.BossAwake(bossRef);
    }

    public void OnBossCollideWithDestructible(Frame frame, EntityHandle bossRef, EntityHandle destructibleRef)
    {
        // Before the first leap is chosen there is no current attack, so destructibles that the
        // frog runs into take no damage from it.
        if (frame.Has<DestructibleObject>(destructibleRef) && frame.TryGet<FrogBossNpc>(bossRef, out var frog)
            && frog.Value.GetCurrentAttack(frame) is { } leap)
            BossBlows.Trample(frame, bossRef, leap, destructibleRef);
    }

    public void OnNpcReceivedDamage(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details)
    {
        if (frame.TryGet<FrogBossNpc>(target, out var frog) && HasFamily(frame, frog.Value))
            FrogBossNpcContainer.ApplyReceivedDamage(frame, invoker, frog.Value.owner, damage, details.armorDamageAmount);
    }

    public void OnNpcDie(Frame frame, EntityHandle victim)
    {
        if (frame.TryGet<FrogBossNpc>(victim, out var frog) && HasFamily(frame, frog.Value))
            FrogBossNpcContainer.SpawnMinions(frame, victim, FrogBossNpcContainer.SplitCount);
    }

    /// <summary>The container fills in owner and element afterwards.</summary>
    protected override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref FrogBossNpc frog, NpcConfig config)
    {
        // Read before Resize, which overwrites these dimensions and computes from the full-size
        // ones. With radius 2, height 2 and size 0.5, the radius becomes 1 and the height 2 + 1 -
        // 2 = 1.
        var shape = frame.Get<SimCollider>(entity).Shape;
        frog = new FrogBossNpc
        {
            defaultColliderSize = shape.Radius,
            defaultColliderHeight = shape.Offset.Y,
            bossSizePercent = config.parameters.At(npc.npcLevel)[BossSizePercent],
            awakeOnCreate = config.parameters.At(0)[AwakeOnCreate] == 1,
            jumpConfig = config.relatedAssets.GetAsset("frogJumpConfig"),
        };
        frog.Resize(frame, entity, frog.bossSizePercent);
    }

    protected override void FillBlackboard(Frame frame, EntityHandle entity, ref Npc npc, ref FrogBossNpc frog)
    {
        var config = frame.Find(npc.npcConfig)!;
        // Without a leap config the blackboard stays unfilled, and a frog marked awakeOnCreate is
        // not woken here.
        if (frame.Find<BossAttackConfig>(FrogBossNpc.GetAttackConfigRef(config, FrogBossAttackType.Jump)) is not { } leap)
            return;
        BlackboardUtils.SetBossWakeUpDuration(frame, entity, config.parameters.At(npc.npcLevel)[BossWakeUpDuration]);
        BlackboardUtils.SetAttackCooldown(frame, entity, config.GetAttackCooldownValue(npc.npcLevel));
        BlackboardUtils.SetFrogJumpRadius(frame, entity, leap.customAttackParams.At(npc.npcLevel)[JumpRadius]);
        frame.Get<MovingObject>(entity).standardMovement.baseSpeed = leap.GetAttackDurationValue(npc.npcLevel);
        // Comes last, so that the blackboard already holds its numbers when the graph receives the
        // event. It relies on OnCreated having set awakeOnCreate.
        if (frog.awakeOnCreate)
            BossWakeUp.Trigger(frame, entity, FrogGraph.ForceActive);
    }

    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref FrogBossNpc frog)
    {
        frog.isAttacking = true;
        if (frog.attackType == FrogBossAttackType.Jump && frog.GetCurrentAttack(frame) is { } leap)
            PerformJumpAttack(frame, npc, frog, leap);
    }

    private static bool HasFamily(Frame frame, in FrogBossNpc frog) =>
        frame.Has<FrogBossNpcContainer>(frog.owner) && frame.HasNot<DeadObject>(frog.owner);

    /// <summary>Creates the landing when the frog crouches: its mark fills during warning and flight together.</summary>
    private static void PerformJumpAttack(Frame frame, in Npc npc, in FrogBossNpc frog, BossAttackConfig leap)
    {
        var place = BlackboardUtils.GetFrogJumpPosition(frame, npc.entityRef);
        // A zero position counts as no landing place, and the attack then creates no effect.
        if (place == FixedVec3.Zero)
            return;
        var effect = SpellEffectFactory.CreateSpellEffect(frame, npc.entityRef, frog.jumpConfig, place);
        if (!frame.TryGet<FrogBossJumpEffect>(effect, out var landing))
            return;
        var numbers = leap.customAttackParams.At(npc.npcLevel);
        // A flight of 1 second and a warning of 0.5 mark the place for 1.5 seconds. The radius
        // shrinks with the frog, so a range of 4 at size 0.5 gives 2, but the damage does not
        // depend on size. FrogBossJumpEffectSystem takes its shock and its timer from these
        // values, so they are complete before Launch.
        landing.Value = new FrogBossJumpEffect
        {
            showDuration = leap.GetAttackDurationValue(npc.npcLevel) + leap.GetAttackWarningDurationValue(npc.npcLevel),
            radius = leap.GetAttackRangeValue(npc.npcLevel) * frog.bossSizePercent,
            percentSize = frog.bossSizePercent,
            stunDuration = numbers[StunDuration],
            pushMomentum = numbers[PushMomentum],
            pushTime = numbers[PushTime],
            damage = leap.GetDamageValue(npc.npcLevel),
        };
        frame.Get<SimTransform>(effect).Position = place;
        SpellEffectFactory.Launch(frame, effect);
    }
}
