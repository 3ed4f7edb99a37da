/*
 * Plans a character's step before physics and makes it afterwards. PlanWalk or PlanDash writes
 * currentFrameMovement, and AddMoveQuery files an overlap at the place where that step would end.
 * Once physics has run, MoveObject reads the result and adds what the obstacles allow. Plan and
 * query index wait in the MovingObject between the two phases and must stay a matching pair.
 */
namespace Cairnfall.Sim;

public sealed partial class MovementSystem
{
    private static void PlanWalk(Frame frame, EntityHandle entity, ref MovingObject mover)
    {
        ref var walk = ref mover.standardMovement;
        // The direction closes a fraction of the remaining gap each tick, so speed builds up and
        // dies down smoothly. With a fraction of 0.25 and full input from rest, its length goes to
        // 0.25, then 0.4375.
        walk.currentDirAfterLerp = FixedVec2.Lerp(
            walk.currentDirAfterLerp, walk.inputMovementVector, walk.baseAcceleration * frame.DeltaTime);
        var modifier = frame.TryGet<AllModifiersComponent>(entity, out var modifiers)
            ? modifiers.Value.GetCombinedMovementModifierValue(frame)
            : Fixed.One;
        // Tests the input, not the smoothed direction: a body still gliding after its input has
        // ended already counts as not moving.
        walk.isMoving = walk.inputMovementVector.SquaredLength >= Epsilon && modifier >= Epsilon;

        var velocity = (walk.currentDirAfterLerp * walk.baseSpeed * modifier).OnGround;
        walk.visibleMovementSpeed = velocity.Length;
        walk.currentFrameVelocity = WithFall(velocity, mover.gravitionalMovement);
        mover.currentFrameMovement = walk.currentFrameVelocity * frame.DeltaTime;
    }

    /// <summary>Modifiers do not slow a dash.</summary>
    private static void PlanDash(Frame frame, ref MovingObject mover)
    {
        ref var dash = ref mover.dashMovement;
        var velocity = WithFall(dash.direction * dash.speed, mover.gravitionalMovement);
        dash.visibleMovementSpeed = velocity.Length;
        mover.currentFrameMovement = velocity * frame.DeltaTime;
    }

    private static FixedVec3 WithFall(FixedVec3 velocity, in GravitionalMovement fall) =>
        fall.isGrounded ? velocity : velocity with { Y = velocity.Y - fall.freeFallSpeed };

    private static void AddMoveQuery(Frame frame, EntityHandle entity, in SimTransform transform, ref MovingObject mover)
    {
        // The length is squared, so steps under about 0.03 units count as none. MoveObject repeats
        // this test and so skips a step whose index was cleared here.
        if (mover.currentFrameMovement.SquaredLength < Epsilon)
            mover.currentFrameMovementIndex.Clear();
        else
            mover.currentFrameMovementIndex.SetIndex(frame, GetHorizontalMovementQueryIndex(
                frame, entity, transform, mover.currentFrameMovement, mover.standardMovement.movementMask));
    }

    /// <summary>The character turns toward its input even when it cannot move.</summary>
    private static void MoveObject(Frame frame, EntityHandle entity, ref SimTransform transform, ref MovingObject mover)
    {
        var planned = mover.currentFrameMovement;
        if (planned.SquaredLength < Epsilon)
            return;
        transform.Position += CheckNewPositionWithOverlap(
            frame, entity, mover.currentFrameMovementIndex, planned, mover.movementCollision2DRadius, mover.standardMovement.movementMask);
        // A purely vertical fall has no heading, so the body keeps its rotation.
        if (Fixed.Abs(planned.X) >= Epsilon || Fixed.Abs(planned.Z) >= Epsilon)
            transform.Rotation = FixedQuat.LookRotation(planned.XZ.OnGround);
    }
}
