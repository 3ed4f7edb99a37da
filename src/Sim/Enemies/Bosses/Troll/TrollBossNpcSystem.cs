/*
 * Runs the troll's chosen attack from warning to end, with its state in the TrollBossNpc
 * component. OnWarningReceived marks the danger, NpcAttack prepares the attack and sets
 * isAttacking, and from then on PrePhysicsUpdate files queries whose results Update reads.
 * attackType and attackConfigRef must be set before any of these, because they decide which branch
 * runs and with what numbers. The club, the axes and the piles clear isAttacking themselves; the
 * charge goes on until OnFinishedAttack, which clears up after every attack.
 */
using static Cairnfall.Sim.TrollBossAttackType;

namespace Cairnfall.Sim;

/// <summary>The troll's rule: carries out the attack that BossAttackDecisionMaker chose. Each attack has a file of this class.</summary>
public sealed partial class TrollBossNpcSystem : BaseNpcSystem<TrollBossNpc>, IBoss
{
    /// <summary>How deep he may press into a wall, in units. More than others may, so that his wide body gets round corners.</summary>
    private static readonly Fixed MaxPenetration = Fixed.FromRaw(26214);

    /// <summary>
    /// Reached from outside when his fight begins, and from OnCreated for a troll that is
    /// aggressive from the start.
    /// </summary>
    public void OnAgressionEnabled(Frame frame, EntityHandle bossRef)
    {
        BossWakeUp.Trigger(frame, bossRef, TrollGraph.Awake);
        frame.Events.BossAwake(bossRef);
    }

    public void OnBossCollideWithDestructible(Frame frame, EntityHandle bossRef, EntityHandle destructibleRef)
    {
        if (frame.HasNot<DestructibleObject>(destructibleRef) || !frame.TryGet<TrollBossNpc>(bossRef, out var troll))
            return;
        // The config of the last attack stays set after that attack ends, so he also tramples
        // things between attacks. It is missing only until a first choice has found one.
        if (troll.Value.GetCurrentAttack(frame) is { } attack)
            BossBlows.Trample(frame, bossRef, attack, destructibleRef);
        else
            SimLog.LogError("[TrollBossNpcSystem] Troll boss was inside destructible with no attack config! "
                + "Move away destructible objects from boss spawn point");
    }

    /// <summary>Only walls stop the troll; he walks through characters and destructibles.</summary>
    protected override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref TrollBossNpc troll, NpcConfig config)
    {
        // Resets the timers, the history and the angle of the rings by building the component
        // anew. maxAttackRange and chargeData are read from the old value before it is replaced;
        // other fields that must outlive this call have to be listed here too.
        troll = new TrollBossNpc
        {
            maxAttackRange = troll.maxAttackRange,
            chargeData = troll.chargeData,
            projectile = config.relatedAssets.GetAsset("projectileConfigRef"),
            trap = config.relatedAssets.GetAsset("trapConfigRef"),
            meleePhase = TrollBossMeleePhase.None,
        };
        // chargeData was carried over, so its old victims have to be dropped by hand.
        troll.chargeData.ForgetVictims(frame);
        ref var walk = ref frame.Get<MovingObject>(entity).standardMovement;
        walk.movementMask = LayerUtils.GetWallsMask(frame);
        walk.maxPenetration = MaxPenetration;

        // No gate or trigger will wake a troll that spawns aggressive.
        if (npc.aggroData.isAggressive)
            OnAgressionEnabled(frame, entity);
    }

    protected override void FillBlackboard(Frame frame, EntityHandle entity, ref Npc npc, ref TrollBossNpc troll)
    {
        var config = frame.Find(npc.npcConfig)!;
        BlackboardUtils.SetAttackCooldown(frame, entity, config.GetAttackCooldownValue(npc.npcLevel));
        // Without a charge config only the cooldown is written, and his walking speed stays as it
        // was.
        if (frame.Find<BossAttackConfig>(TrollBossNpc.GetAttackConfigRef(config, Charge)) is not { } charge)
            return;
        var shortest = charge.customAttackParams.At(npc.npcLevel)[ParameterType.MinimumChargeDistance];
        BlackboardUtils.SetChargeLength(frame, entity, charge.GetAttackRangeValue(npc.npcLevel));
        BlackboardUtils.SetMinimumChargeDistance(frame, entity, shortest);

        // The AttackDuration of the charge is the walking speed.
        frame.Get<MovingObject>(entity).standardMovement.baseSpeed = charge.GetAttackDurationValue(npc.npcLevel);
    }

    /// <summary>
    /// Only the club and the charge are marked here. The marker of the second swing comes later,
    /// from FileSwings.
    /// </summary>
    protected override void OnWarningReceived(Frame frame, EntityHandle entity, ref Npc npc, ref TrollBossNpc troll)
    {
        if (troll.GetCurrentAttack(frame) is not { } attack)
            return;
        if (troll.attackType == Melee)
            MarkFirstSwing(frame, npc, attack);
        else if (troll.attackType == Charge)
            MarkCharge(frame, npc, attack);
    }

    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref TrollBossNpc troll)
    {
        // Without a target position the attack does not start: isAttacking is not set, so both
        // updates pass it over.
        if (!npc.attackingData.targetPosition.isAvailable)
            return;
        troll.isAttacking = true;
        switch (troll.attackType)
        {
            case Melee:
                // Only asks for the rays; FileSwings files them in the next PrePhysicsUpdate.
                troll.indexes[0].Schedule();
                troll.meleePhase = TrollBossMeleePhase.DealFirstDamage;
                break;
            case ProjectileWaves:
                // A draw of 0 counts as 1, because with 0 the rings would not turn at all.
                troll.projectileWaveRotationDirection = npc.npcRNG.NextIntInclusive(-1, 1) < 0 ? -1 : 1;
                break;
            case Charge:
                troll.isCharging = false;
                // Heroes hit by the last charge can be hit again by this one.
                troll.chargeData.ForgetVictims(frame);
                break;
        }
    }

    /// <summary>
    /// Queries have to be filed before the physics step. The charge files a new sphere in every
    /// tick, since the troll has moved on; axes and piles need none.
    /// </summary>
    protected override void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref Npc npc, ref TrollBossNpc troll)
    {
        if (!troll.isAttacking || troll.GetCurrentAttack(frame) is not { } attack)
            return;
        if (troll.attackType == Melee)
            FileSwings(frame, npc, ref troll, attack);
        else if (troll.attackType == Charge)
            FileChargeOverlap(frame, npc, ref troll, attack);
    }

    protected override void Update(Frame frame, EntityHandle entity, ref Npc npc, ref TrollBossNpc troll)
    {
        if (!troll.isAttacking || troll.GetCurrentAttack(frame) is not { } attack)
            return;
        switch (troll.attackType)
        {
            case Melee: DealSwings(frame, npc, ref troll, attack); break;
            case ProjectileWaves: ThrowAxes(frame, npc, ref troll, attack); break;
            case Traps: ThrowPiles(frame, ref npc, ref troll, attack); break;
            case Charge: Ram(frame, npc, ref troll, attack); break;
        }
    }

    /// <summary>Leaves nothing pending, also when the attack was interrupted.</summary>
    protected override void OnFinishedAttack(Frame frame, EntityHandle entity, ref Npc npc, ref TrollBossNpc troll)
    {
        // attackType and attackConfigRef are left alone, so GetCurrentAttack still answers between
        // attacks.
        troll.isAttacking = false;
        troll.isCharging = false;
        troll.meleePhase = TrollBossMeleePhase.None;
        // Drops queries that were filed but not read, so the next attack cannot take them for its
        // own.
        troll.indexes = default;
        troll.attackQueryIndex = default;
        // Club, axes and charge share this timer and start it only when it is not set up, so time
        // left over from one would run on in the next.
        troll.castingTimer.ForceTimerEnd();
        troll.chargeData.ForgetVictims(frame);
    }
}
