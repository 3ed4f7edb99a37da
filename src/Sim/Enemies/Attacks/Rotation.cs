/*
 * Turns an enemy on the ground plane towards its current target, a position parameter or the
 * entrance of its module. The first two actions pass a difference of positions to the shared
 * Rotate, which turns both the body and the remaining movement, while the entrance action writes
 * the rotation directly. The last two actions turn nothing and only raise events for the views.
 */
namespace Cairnfall.Sim;

public abstract class BaseRotateAction(int timerIndex, Fixed cooldown) : LowFreqAIAction(timerIndex, cooldown)
{
    /// <summary>Also turns the remaining movement direction; otherwise movement would turn the enemy back at once.</summary>
    protected static void Rotate(Frame frame, EntityHandle entity, ref SimTransform transform, FixedVec3 direction)
    {
        var way = direction.XZ;
        // Without a horizontal direction there is nothing to face, so the old rotation stays. An
        // enemy without a MovingObject does not turn either.
        if (way == FixedVec2.Zero || !frame.TryGet<MovingObject>(entity, out var mover))
            return;
        transform.Rotation = FixedQuat.LookRotation(way.OnGround);
        ref var steps = ref mover.Value.standardMovement.currentDirAfterLerp;
        // Only the direction changes and the length is kept: a way of (3, 4) with steps of length
        // 2 gives (1.2, 1.6).
        steps = way.Normalized * steps.Length;
    }
}

public sealed class RotateToTarget(int timerIndex, Fixed cooldown) : BaseRotateAction(timerIndex, cooldown)
{
    protected override void LowFreqUpdate(Frame frame, EntityHandle entity, in AIContext mind)
    {
        // When the target has no transform, the lookup fails and the enemy keeps its facing.
        if (frame.TryGet<SimTransform>(BlackboardUtils.GetTargetEnemy(frame, entity), out var target))
            Rotate(frame, entity, ref mind.Transform, target.Value.Position - mind.Transform.Position);
    }
}

public sealed class RotateToPosition(NodeParameter<FixedVec3> position, int timerIndex, Fixed cooldown)
    : BaseRotateAction(timerIndex, cooldown)
{
    protected override void LowFreqUpdate(Frame frame, EntityHandle entity, in AIContext mind) =>
        Rotate(frame, entity, ref mind.Transform, position.Of(frame, entity) - mind.Transform.Position);
}

/// <summary>Faces the entrance of the enemy's module, where the heroes come from.</summary>
public sealed class RotateToEntrance : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGetDynamicModule(entity, out var module))
            return;
        // The entrance offset counts from the module's own offset, so both are added before the
        // conversion.
        var entrance = (module.offset + module.GetModuleConfig(frame).entranceOffset).ToFixedVec3;
        mind.Transform.Rotation = FixedQuat.LookRotation((entrance - mind.Transform.Position).XZ.OnGround);
    }
}

public sealed class StartRotation : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) => frame.Events.NpcPrepareRotation(entity);
}

public sealed class FinishRotation : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) => frame.Events.NpcFinishRotation(entity);
}
