namespace Cairnfall.Sim;

/// The base of leaves that press the weapon toward a place for one tick.
public abstract class AimedAttackLeaf : TreeLeaf<BTContext>
{
    public sealed override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        ref var input = ref mind.Bot.botInput;
        if (input.IsAttackingActive)
            return TreeStatus.Success;
        if (FindTarget(tree.Frame, tree.Entity) is not { } target)
            return TreeStatus.Failure;
        input = input with
        {
            attackAngle = InputData.DirectionToAngleWithSign((target - mind.Position).XZ), attackRange = 1,
            attackDragged = true, attackPressed = true, skillType = SkillType.Weapon,
        };
        return TreeStatus.Running;
    }

    public sealed override void OnExit(in TreeUpdate tree, in BTContext mind)
    {
        ref var input = ref mind.Bot.botInput;
        if (input.skillType == SkillType.Weapon)
            input = input with { attackDragged = false, attackPressed = false, attackAngle = 0, attackRange = 0 };
    }

    protected abstract FixedVec3? FindTarget(Frame frame, EntityHandle entity);
}

/// Attacks the most valuable destructible in sight.
public sealed class AttackDestructibleLeaf : AimedAttackLeaf
{
    protected override FixedVec3? FindTarget(Frame frame, EntityHandle entity) =>
        frame.TryGet<DestructibleSensorComponent>(entity, out var sensor) && sensor.Value.mostValuableDestructible.entityRef.IsValid
            ? sensor.Value.mostValuableDestructible.position
            : null;
}

/// Attacks the obstacle on the bot's path.
public sealed class AttackFrontObstacle : AimedAttackLeaf
{
    protected override FixedVec3? FindTarget(Frame frame, EntityHandle entity) =>
        frame.TryGet<ObstacleSensorComponent>(entity, out var sensor) && sensor.Value.closestObstaclePosition.isAvailable
            ? sensor.Value.closestObstaclePosition.target
            : null;
}
