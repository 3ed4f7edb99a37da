/*
 * Carries the club attack through its two swings, with meleePhase saying which step is due.
 * FileSwings files the physics queries before the physics step, and DealSwings reads them once
 * they are ready and deals the damage. The first swing moves the phase to SetSecondAttack, which
 * starts the pause; the end of the pause files the sphere of the second swing, and dealing that
 * one ends the attack. The queries, the ray count and the timer stay in the TrollBossNpc component
 * between ticks.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

// The club: a swing in a cone and, after a pause, a second one all round. Walls stop both.
public sealed partial class TrollBossNpcSystem
{
    /// <summary>
    /// Marks a circle that stretches from the troll to the full reach of the swing. For a range of
    /// 6 it has a radius of 3 and lies 3 units ahead of him.
    /// </summary>
    private static void MarkFirstSwing(Frame frame, in Npc npc, BossAttackConfig club)
    {
        var half = club.GetAttackRangeValue(npc.npcLevel) / 2;
        DangerMarker.AddStaticDanger(
            frame, npc.entityRef, club.GetDamageValue(npc.npcLevel), half, LayerUtils.GetNpcTargetsMask(frame),
            npc.attackingData.dirToTarget.Normalized * half);
    }

    private static void FileSwings(Frame frame, in Npc npc, ref TrollBossNpc troll, BossAttackConfig club)
    {
        // NpcAttack schedules slot 0 alone, and that one slot stands for the whole fan of rays.
        if (troll.indexes[0].IsScheduled)
            FileCone(frame, npc, ref troll, club);
        if (troll.meleePhase != TrollBossMeleePhase.SetSecondAttack)
            return;
        var range = club.GetAttackRangeValue(npc.npcLevel);
        var targets = LayerUtils.GetNpcTargetsMask(frame);
        // A timer that is not set up means the first tick of the pause, so the wait and the marker
        // start only once.
        if (!troll.castingTimer.IsSetup())
        {
            troll.castingTimer.SetAndStartTimer(frame, club.customAttackParams.At(npc.npcLevel)[DelayBetweenAttacks]);
            DangerMarker.AddStaticDanger(frame, npc.entityRef, club.GetDamageValue(npc.npcLevel), range, targets, FixedVec3.Zero);
        }
        if (!troll.castingTimer.IsCountingCompleted(frame))
            return;
        // Leaving SetSecondAttack keeps the sphere from being filed again in the next tick.
        troll.meleePhase = TrollBossMeleePhase.DealSecondDamage;
        troll.attackQueryIndex.SetIndex(frame, frame.Physics.FileOverlap(
            SimShape.Sphere(range), frame.Get<SimTransform>(npc.entityRef).Position, FixedQuat.Identity, targets));
    }

    private static void FileCone(Frame frame, in Npc npc, ref TrollBossNpc troll, BossAttackConfig club)
    {
        // The ray count worked out from this angle is kept in the component, because
        // DealFirstSwing needs it when it reads the results.
        var angle = club.customAttackParams.At(npc.npcLevel)[AttackAngle];
        var range = club.GetAttackRangeValue(npc.npcLevel);
        (troll.attackRaycastCount, troll.attackRaycastAngle) = KelMath.CalculateConeRaycastData(angle, range);
        var from = npc.GetGlobalWeaponPosition(frame);
        var reach = npc.attackingData.dirToTarget.Normalized * range;
        // Obstacles belong to the mask so that a ray can meet a wall before it meets a victim.
        var mask = LayerUtils.GetNpcTargetsMask(frame) | LayerUtils.GetMeleeObstaclesMask(frame);
        for (var i = 0; i < troll.attackRaycastCount; i++)
        {
            // Spreads the rays evenly about the direction to the target. Four rays 30 degrees
            // apart in a cone of 90 point to -45, -15, 15 and 45 degrees.
            var ray = FixedQuat.FromYaw(i * troll.attackRaycastAngle - angle / 2) * reach;
            troll.indexes[i].SetIndex(frame, frame.Physics.FileLine(from, from + ray, mask));
        }
    }

    private static void DealSwings(Frame frame, in Npc npc, ref TrollBossNpc troll, BossAttackConfig club)
    {
        if (troll.meleePhase == TrollBossMeleePhase.DealFirstDamage && troll.indexes[0].IsReadyToRead(frame))
            DealFirstSwing(frame, npc, ref troll, club);
        else if (troll.meleePhase == TrollBossMeleePhase.DealSecondDamage && troll.attackQueryIndex.IsReadyToRead(frame))
            DealSecondSwing(frame, npc, ref troll, club);
    }

    private static void DealFirstSwing(Frame frame, in Npc npc, ref TrollBossNpc troll, BossAttackConfig club)
    {
        // Lets FileSwings begin the pause in its next call. isAttacking stays true, since the
        // second swing is still to come.
        troll.meleePhase = TrollBossMeleePhase.SetSecondAttack;
        frame.Events.TrollSecondMeleeWarning(npc.entityRef);
        var from = npc.GetGlobalWeaponPosition(frame);
        var angle = club.customAttackParams.At(npc.npcLevel)[AttackAngle];
        using var reached = PhysicUtils.VerifyHitInCone(frame, npc.entityRef, troll.indexes, from, troll.attackRaycastCount);
        var swing = CreateSwing(frame, npc, club);
        foreach (var victim in reached)
        {
            if (MeleeCone.Holds(frame, from, npc.attackingData.dirToTarget, club.GetAttackRangeValue(npc.npcLevel), angle, victim))
                swing.AddSingleTarget(victim);
        }
        swing.Perform(frame);
        // The first marker has to go before FileSwings adds the one for the second swing.
        DangerMarker.RemoveDangerMarker(frame, npc.entityRef);
    }

    private static void DealSecondSwing(Frame frame, in Npc npc, ref TrollBossNpc troll, BossAttackConfig club)
    {
        var swing = CreateSwing(frame, npc, club);
        foreach (ref readonly var hit in frame.Physics.Hits(troll.attackQueryIndex.VerboseRead(frame)))
        {
            // The sphere also finds victims on the far side of walls, so each one needs its own
            // line check.
            if (!IsBehindWall(frame, npc, hit.Entity))
                swing.AddSingleTarget(hit.Entity);
        }
        troll.attackQueryIndex.Clear();
        // Stops both updates from working on this attack; the phase itself is reset in
        // OnFinishedAttack.
        troll.isAttacking = false;
        swing.Perform(frame);
        DangerMarker.RemoveDangerMarker(frame, npc.entityRef);
    }

    private static Attack CreateSwing(Frame frame, in Npc npc, BossAttackConfig club)
    {
        // Damage, push time and stun follow the troll's level, while PushMomentum is read at level
        // 0.
        var numbers = club.customAttackParams.At(npc.npcLevel);
        return new Attack(npc.entityRef, club.GetDamageValue(npc.npcLevel), Blow)
            .AddPushSource(frame.Get<SimTransform>(npc.entityRef).Position, club.customAttackParams.At(0)[PushMomentum], numbers[PushTime])
            .AddStun(numbers[StunDuration]);
    }

    /// <summary>
    /// One obstacle on the line is enough. A victim without a transform counts as not covered and
    /// is hit.
    /// </summary>
    private static bool IsBehindWall(Frame frame, in Npc npc, EntityHandle victim) =>
        frame.TryGet<SimTransform>(victim, out var transform)
        && frame.Physics.Line(
            npc.GetGlobalWeaponPosition(frame), transform.Value.Position + npc.weaponOffset, LayerUtils.GetMeleeObstaclesMask(frame),
            QueryFlags.All | QueryFlags.FirstOnly).Count > 0;
}
