namespace Cairnfall.Sim;

// Services that draw conclusions from the enemies that a bot sees.

/// <summary>
/// Chooses the bot's target. On the road it is the awake enemy that is nearest to a player, if it is within threatDistance of him; if
/// several players have such an enemy, the one nearest to the bot. Else it is the enemy that auto-aim would choose, or the nearest one,
/// which then cannot be attacked from here. Without any enemy the distance is that to the origin.
/// </summary>
public sealed class ClosestTargetEntitySelectorService(
    NodeParameter<Fixed> threatDistance, BlackboardKey<EntityHandle> outTargetEntity,
    BlackboardKey<bool> outIsPossibleToAttack, BlackboardKey<Fixed> outDistance, BlackboardKey<bool> outIsTeamThreatened)
    : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        var seen = BotVision.Of(tree);
        var threat = ThreatToTeam(tree, mind.Position, seen);
        var chosen = threat.entityRef.IsValid ? threat : ChosenByAim(tree);
        var target = chosen.entityRef.IsValid ? chosen : Nearest(tree.Frame, seen, mind.Position);
        tree.Announce(outTargetEntity, target.entityRef);
        tree.Announce(outDistance, FixedVec3.Distance(mind.Position, target.enemyPosition));
        tree.Announce(outIsPossibleToAttack, chosen.entityRef.IsValid);
        tree.Announce(outIsTeamThreatened, threat.entityRef.IsValid);
    }

    private VisionSensorData ThreatToTeam(in TreeUpdate tree, FixedVec3 bot, FrameList<VisionSensorData> seen)
    {
        var (frame, threat, least) = (tree.Frame, default(VisionSensorData), Fixed.MaxValue);
        if (BotVisionSensorComponent.ThereIsActiveLockedArea(frame))
            return threat;
        foreach (var (hero, _, transform) in frame.Each<Hero, SimTransform>())
        {
            if (!TeamLeaderSensorService.MayLead(frame, hero, tree.Entity))
                continue;
            var nearest = Nearest(frame, seen, transform.Value.Position, onlyAwake: true);
            var distance = FixedVec3.Distance(nearest.enemyPosition, bot);
            if (distance < least && FixedVec3.Distance(nearest.enemyPosition, transform.Value.Position) < threatDistance.Of(tree))
                (threat, least) = (nearest, distance);
        }
        return threat;
    }

    private static VisionSensorData ChosenByAim(in TreeUpdate tree) =>
        tree.Frame.TryGet<BotVisionSensorComponent>(tree.Entity, out var sensor)
            ? sensor.Value.GetEnemyChosenByTS(tree.Frame)
            : default;

    private static VisionSensorData Nearest(
        Frame frame, FrameList<VisionSensorData> seen, FixedVec3 position, bool onlyAwake = false)
    {
        var (nearest, least) = (default(VisionSensorData), Fixed.MaxValue);
        foreach (ref readonly var enemy in seen)
        {
            var distance = FixedVec3.SquaredDistance(position, enemy.enemyPosition);
            if (distance < least && (!onlyAwake || IsAwake(frame, enemy.entityRef)))
                (nearest, least) = (enemy, distance);
        }
        return nearest;
    }

    private static bool IsAwake(Frame frame, EntityHandle enemy) =>
        frame.TryGet<Npc>(enemy, out var npc) && npc.Value.aggroData.isAggressive;
}

/// <summary>Counts the enemies whose bodies the weapon's next attack would reach.</summary>
public sealed class EnemiesPossibleToAttackCounterService(BlackboardKey<int> outEnemiesPossibleToAttackCount) : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        var frame = tree.Frame;
        if (frame.HasNot<BotVisionSensorComponent>(tree.Entity) || !frame.TryGet<WeaponComponent>(mind.Hero.weaponRef, out var weapon))
            return;
        var range = weapon.Value.GetRange(frame);
        var count = 0;
        foreach (ref readonly var enemy in BotVision.Of(tree))
        {
            var radius = frame.TryGet<MovingObject>(enemy.entityRef, out var mover) ? mover.Value.movementCollision2DRadius : Fixed.Half;
            if (enemy.isPossibleToAttack && FixedVec3.Distance(mind.Position, enemy.enemyPosition) - radius < range)
                count++;
        }
        tree.Set(outEnemiesPossibleToAttackCount, count);
    }
}

/// <summary>Writes 1 when the bot sees a crowd of the configured size, else 0.</summary>
public sealed class CalculateSpellProfitabilityService(BlackboardKey<Fixed> outSpellUseProfitability) : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        var isCrowd = tree.Frame.Has<BotVisionSensorComponent>(tree.Entity)
            && BotVision.Of(tree).Count >= mind.BotConfig.npcCountForMaxSpellProfitability;
        tree.Announce(outSpellUseProfitability, isCrowd ? Fixed.One : Fixed.Zero);
    }
}

internal static class BotVision
{
    /// <summary>Empty when the bot has no vision sensor.</summary>
    public static FrameList<VisionSensorData> Of(in TreeUpdate tree) =>
        tree.Frame.TryGet<BotVisionSensorComponent>(tree.Entity, out var sensor)
            ? tree.Frame.JexResolveList(sensor.Value.enemiesInVision)
            : default;
}
