/*
 * Aims the weapon at a place by writing the bot's input, and leaves the choice of place to
 * FindTarget in the derived leaves. An update with no attack active looks for a target, writes the
 * press and returns Running. A later update that finds the attack active succeeds, and OnExit then
 * takes the press back.
 */
namespace Cairnfall.Sim;

/// <summary>The base of leaves that press the weapon toward a place for one tick.</summary>
public abstract class AimedAttackLeaf : TreeLeaf<BTContext>
{
    public sealed override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        ref var input = ref mind.Bot.botInput;
        // Tested before the search, so an attack already active on entry ends the leaf at once,
        // without a new aim.
        if (input.IsAttackingActive)
            return TreeStatus.Success;
        // Fails before any input is written.
        if (FindTarget(tree.Frame, tree.Entity) is not { } target)
            return TreeStatus.Failure;
        SetAttackInput(ref input, GetAttackAngle(mind.Position, target));
        return TreeStatus.Running;
    }

    public sealed override void OnExit(in TreeUpdate tree, in BTContext mind) => ResetBotInput(ref mind.Bot.botInput);

    protected abstract FixedVec3? FindTarget(Frame frame, EntityHandle entity);

    /// <summary>
    /// Height is dropped: from (2, 0, 3) to (5, 4, 3) the direction is (3, 0).
    /// </summary>
    private static Fixed GetAttackAngle(FixedVec3 position, FixedVec3 target) => InputData.DirectionToAngleWithSign((target - position).XZ);

    private static void SetAttackInput(ref InputData input, Fixed angle) =>
        input = input with
        {
            attackAngle = angle, attackRange = 1, attackDragged = true, attackPressed = true, skillType = SkillType.Weapon,
        };

    private static void ResetBotInput(ref InputData input)
    {
        // If the input has moved on to another skill, its press must stay untouched.
        if (input.skillType == SkillType.Weapon)
            input = input with { attackDragged = false, attackPressed = false, attackAngle = 0, attackRange = 0 };
    }
}

/// <summary>Attacks the most valuable destructible in sight.</summary>
public sealed class AttackDestructibleLeaf : AimedAttackLeaf
{
    /// <summary>
    /// The position comes from the sensor's record, so it is as old as the last scan.
    /// </summary>
    protected override FixedVec3? FindTarget(Frame frame, EntityHandle entity) =>
        frame.TryGet<DestructibleSensorComponent>(entity, out var sensor) && sensor.Value.mostValuableDestructible.entityRef.IsValid
            ? sensor.Value.mostValuableDestructible.position
            : null;
}

/// <summary>Attacks the obstacle on the bot's path.</summary>
public sealed class AttackFrontObstacle : AimedAttackLeaf
{
    protected override FixedVec3? FindTarget(Frame frame, EntityHandle entity) =>
        frame.TryGet<ObstacleSensorComponent>(entity, out var sensor) && sensor.Value.closestObstaclePosition.isAvailable
            ? sensor.Value.closestObstaclePosition.target
            : null;
}
