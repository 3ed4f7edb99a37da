namespace Cairnfall.Sim;

// Services that draw conclusions from the enemies that a bot sees.

/// The enemy that auto-aim would choose; if there is none, the nearest one, which then cannot be attacked from here. Without any
/// enemy the distance is that to the origin.
public sealed class ClosestTargetEntitySelectorService(
    BlackboardKey<EntityHandle> outTargetEntity, BlackboardKey<bool> outIsPossibleToAttack, BlackboardKey<Fixed> outDistance)
    : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        var chosen = tree.Frame.TryGet<BotVisionSensorComponent>(tree.Entity, out var sensor)
            ? sensor.Value.GetEnemyChosenByTS(tree.Frame)
            : default;
        var target = chosen.entityRef.IsValid ? chosen : Nearest(BotVision.Of(tree), mind.Position);
        tree.Announce(outTargetEntity, target.entityRef);
        tree.Announce(outDistance, FixedVec3.Distance(mind.Position, target.enemyPosition));
        tree.Announce(outIsPossibleToAttack, chosen.entityRef.IsValid);
    }

    private static VisionSensorData Nearest(FrameList<VisionSensorData> seen, FixedVec3 position)
    {
        var (nearest, least) = (default(VisionSensorData), Fixed.MaxValue);
        foreach (ref readonly var enemy in seen)
        {
            var distance = FixedVec3.SquaredDistance(position, enemy.enemyPosition);
            if (distance < least)
                (nearest, least) = (enemy, distance);
        }
        return nearest;
    }
}

/// Counts the enemies whose bodies the weapon's next attack would reach.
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

/// Writes 1 when the bot sees a crowd of the configured size, else 0.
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
    /// Empty when the bot has no vision sensor.
    public static FrameList<VisionSensorData> Of(in TreeUpdate tree) =>
        tree.Frame.TryGet<BotVisionSensorComponent>(tree.Entity, out var sensor)
            ? tree.Frame.JexResolveList(sensor.Value.enemiesInVision)
            : default;
}
