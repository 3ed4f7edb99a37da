/*
 * Picks the troll's next attack and hands it on in two ways: to TrollBossNpcSystem through the
 * TrollBossNpc component, and to his state machine through the blackboard. Update takes the
 * distance to an enemy, weighs each attack, keeps the heaviest and puts it in front of the
 * history. Weights and history live in the component, so each choice depends on the ones before
 * it. The history may change only after the weighing, or an attack would count as recent in its
 * own choice.
 */
using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// <summary>
/// Chooses the troll's next attack: the heaviest of those that his stage allows, by distance and by what he did last. Writes its times
/// to the blackboard.
/// </summary>
public sealed class BossAttackDecisionMaker : MachineAction<AIContext>
{
    /// <summary>The distance that counts when he sees no enemy.</summary>
    private const int FarAway = 1000;

    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGet<TrollBossNpc>(entity, out var found) || !frame.TryGet<NpcVisionSensorComponent>(entity, out var sensor))
            return;
        ref var troll = ref found.Value;
        var config = frame.Find(mind.Npc.npcConfig)!;
        troll.attackType = ChooseBestAttack(frame, config, frame.JexResolveList(sensor.Value.enemiesInVision), ref troll, entity);
        troll.attackConfigRef = TrollBossNpc.GetAttackConfigRef(config, troll.attackType);
        // When no config is found for the choice, the blackboard keeps the times of the attack
        // before.
        if (troll.GetCurrentAttack(frame) is { } attack)
            SetCurrentAttackParametersInBlackboard(frame, entity, attack, mind.Npc.npcLevel, troll.attackType);
    }

    /// <summary>Without any positive weight he uses the club, and his history records None.</summary>
    public static TrollBossAttackType ChooseBestAttack(
        Frame frame, NpcConfig npcConfig, FrameList<VisionSensorData> enemiesInVision, ref TrollBossNpc troll, EntityHandle bossEntity)
    {
        CalculateAttackWeights(frame, npcConfig, ref troll, GetDistanceToClosestEnemy(frame, enemiesInVision, bossEntity));
        var best = SelectBestAttackBasedOnWeight(troll);
        AddRecentAttackToArray(ref troll, best);
        return best == TrollBossAttackType.None ? TrollBossAttackType.Melee : best;
    }

    /// <summary>With WeightClosest the distance term is negative, so such an attack needs a negative base weight.</summary>
    public static Fixed CalculateWeightForAttack(in AttackWeight weight, TrollBossAttackType type, ref TrollBossNpc troll, Fixed distance)
    {
        // IsAttackRecent has to run first, because it writes the recentAttackWeight used here.
        // With a RecentAttackMultiplier of 0.5 the latest attack keeps 0.5 of its weight, the one
        // before it 0.75 and the third 1, so that one is not held back.
        var recent = IsAttackRecent(ref troll, type) ? Fixed.Clamp01(weight.RecentAttackMultiplier * troll.recentAttackWeight) : 1;
        // Runs from 0 beside him to 1 at maxAttackRange and beyond; a range of 0 is caught to
        // avoid a division by zero. At distance 5 of 20 it is 0.25, so with a RangeMultiplier of 1
        // a fresh attack of base weight 2 weighs 0.5, and one with WeightClosest and base weight
        // -2 weighs 1.5.
        var farness = troll.maxAttackRange == 0 ? 0 : Fixed.Clamp01(distance / troll.maxAttackRange);
        return weight.RangeMultiplier * (weight.BaseWeight * recent * (weight.WeightClosest ? farness - 1 : farness));
    }

    /// <summary>
    /// Looks only at the first entry, so it relies on the sensor's list having the closest enemy in
    /// front.
    /// </summary>
    private static Fixed GetDistanceToClosestEnemy(Frame frame, FrameList<VisionSensorData> enemiesInVision, EntityHandle bossEntity) =>
        enemiesInVision.Count > 0 && frame.TryGet<SimTransform>(enemiesInVision[0].entityRef, out var enemy)
            ? FixedVec3.Distance(frame.Get<SimTransform>(bossEntity).Position, enemy.Value.Position)
            : FarAway;

    private static void CalculateAttackWeights(Frame frame, NpcConfig npcConfig, ref TrollBossNpc troll, Fixed distance)
    {
        // Null when the unfold config is missing. Every weight is then 0 and he falls back on the
        // club.
        var allowed = frame.Find<BossUnfoldAttackConfig>(TrollBossNpc.GetUnfoldAttacksConfigRef(npcConfig))
            ?.GetPossibleAttackRefs(frame, frame.RuntimeConfig.GetBossUnfoldStage(NpcId.TrollBoss));
        for (var i = 0; i < TrollAttackWeights.Length; i++)
        {
            // Slot 0 stands for Melee and slot 3 for Charge, so None has no slot. The enum's
            // values and TrollAttackWeights.Length have to stay in step.
            var type = (TrollBossAttackType)(i + 1);
            var attackRef = new AssetId<BossAttackConfig>(TrollBossNpc.GetAttackConfigRef(npcConfig, type));
            var value = allowed?.Contains(attackRef) == true && frame.Find(attackRef) is { } attack
                ? CalculateWeightForAttack(attack.attackWeights, type, ref troll, distance)
                : 0;
            troll.currentAttackWeights[i] = new CurrentAttackWeight { attackType = type, value = value };
        }
    }

    /// <summary>Also sets recentAttackWeight: 1 for the latest attack, 1.5 and 2 for those before it.</summary>
    private static bool IsAttackRecent(ref TrollBossNpc troll, TrollBossAttackType type)
    {
        // Stops at the first match, so an attack that stands in the history twice counts by its
        // latest use.
        for (var age = 0; age < RecentTrollAttacks.Length; age++)
        {
            if (troll.recentAttacks[age] != type)
                continue;
            troll.recentAttackWeight = 1 + Fixed.Half * age;
            return true;
        }
        return false;
    }

    /// <summary>The first of equal weights wins.</summary>
    private static TrollBossAttackType SelectBestAttackBasedOnWeight(in TrollBossNpc troll)
    {
        // Starts as None with a value of 0, so a weight of 0 or less cannot win.
        var best = default(CurrentAttackWeight);
        foreach (var weight in troll.currentAttackWeights)
        {
            if (weight.value > best.value)
                best = weight;
        }
        return best.attackType;
    }

    private static void AddRecentAttackToArray(ref TrollBossNpc troll, TrollBossAttackType type)
    {
        // Moves the entries from the back, or the first copy would spread over the rest. Melee,
        // Traps, Charge followed by ProjectileWaves becomes ProjectileWaves, Melee, Traps.
        for (var age = RecentTrollAttacks.Length - 1; age > 0; age--)
            troll.recentAttacks[age] = troll.recentAttacks[age - 1];
        troll.recentAttacks[0] = type;
    }

    private static void SetCurrentAttackParametersInBlackboard(
        Frame frame, EntityHandle entity, BossAttackConfig attack, Fixed level, TrollBossAttackType type)
    {
        SetLockTargetRotationDuration(frame, entity, attack.lockTargetRotationDuration);
        SetCurrentAttackDuration(frame, entity, attack.GetAttackDurationValue(level));
        SetCurrentAttackDamageDelay(frame, entity, attack.GetAttackDamageDelayValue(level));
        SetCurrentAttackWarningDuration(frame, entity, attack.GetAttackWarningDurationValue(level));
        SetCurrentAttackType(frame, entity, (int)type);
        SetIsAttackingState(frame, entity, true);
        SetCanAttack(frame, entity, true);
    }
}
