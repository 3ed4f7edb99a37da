using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

// The damage of the charge. The graph moves the troll.
public sealed partial class TrollBossNpcSystem
{
    /// <summary>How long his charge stuns an enemy that came out of a crate, in seconds. It throws such enemies aside unhurt.</summary>
    private static readonly Fixed EnemyStun = Fixed.Half;

    /// <summary>How far the charge that he is announcing will carry him, in units.</summary>
    public static Fixed ChargeRun(Frame frame, in Npc npc)
    {
        var here = frame.Get<SimTransform>(npc.entityRef).Position;
        var planned = FixedVec3.Distance(here, BlackboardUtils.GetChargePosition(frame, npc.entityRef) ?? here);
        return TrollGraph.FreeRun(frame, here, npc.attackingData.dirToTarget, planned);
    }

    /// <summary>The marker is removed when the attack is finished.</summary>
    private static void MarkCharge(Frame frame, in Npc npc, BossAttackConfig charge) => DangerMarker.AddLaneDanger(
        frame, npc.entityRef, charge.GetDamageValue(npc.npcLevel), charge.customAttackParams.At(npc.npcLevel)[ChargeColliderSize],
        LayerUtils.GetTrollBossChargeAttackMask(frame), npc.attackingData.dirToTarget, ChargeRun(frame, npc));

    private static void FileChargeOverlap(Frame frame, in Npc npc, ref TrollBossNpc troll, BossAttackConfig charge) =>
        troll.attackQueryIndex.SetIndex(frame, frame.Physics.FileOverlap(
            SimShape.Sphere(charge.customAttackParams.At(npc.npcLevel)[ChargeColliderSize]),
            frame.Get<SimTransform>(npc.entityRef).Position, FixedQuat.Identity, LayerUtils.GetTrollBossChargeAttackMask(frame)));

    private static void Ram(Frame frame, in Npc npc, ref TrollBossNpc troll, BossAttackConfig charge)
    {
        var numbers = charge.customAttackParams.At(npc.npcLevel);
        if (!troll.isCharging && !troll.castingTimer.IsSetup())
            troll.castingTimer.SetAndStartTimer(frame, numbers[ChargeCollisionDelay]);
        troll.isCharging = troll.isCharging || troll.castingTimer.IsCountingCompleted(frame);
        if (!troll.isCharging || !troll.attackQueryIndex.IsReadyToRead(frame))
            return;

        using var victims = FindChargeVictims(frame, troll);
        foreach (var victim in victims)
        {
            var isEnemy = frame.Has<Npc>(victim);
            new Attack(npc.entityRef, isEnemy ? 0 : charge.GetDamageValue(npc.npcLevel), Blow).AddSingleTarget(victim)
                .AddPushDirection(
                    ChargeData.GetPushDirection(frame, npc, victim), charge.customAttackParams.At(0)[PushMomentum], numbers[PushTime])
                .AddStun(isEnemy ? EnemyStun : numbers[StunDuration])
                .Perform(frame);
        }
    }

    /// <summary>Heroes are hit once per charge, crate enemies and explosives in every tick of contact.</summary>
    private static RentedList<EntityHandle> FindChargeVictims(Frame frame, in TrollBossNpc troll)
    {
        var victims = frame.Rent<EntityHandle>();
        foreach (ref readonly var hit in frame.Physics.Hits(troll.attackQueryIndex.VerboseRead(frame)))
        {
            if ((frame.Has<Hero>(hit.Entity) && troll.chargeData.TryAddVictim(frame, hit.Entity))
                || frame.Has<CrateNpc>(hit.Entity) || frame.Has<ExplosiveObject>(hit.Entity))
                victims.Add(hit.Entity);
        }
        return victims;
    }
}
