namespace Cairnfall.Sim;

public sealed partial class MovementSystem
{
    // A small ball looks for the ground, from above a step to below the feet.
    private static readonly Fixed GroundBall = Fixed.Ratio(1, 10);
    private static readonly FixedVec3 StepHeight = new(0, Fixed.Ratio(3, 4), 0);
    private static readonly FixedVec3 Down = new(0, -1, 0);

    private static void AddGravityQuery(Frame frame, in SimTransform transform, ref MovingObject mover) =>
        mover.gravitionalMovement.gravityIndex.SetIndex(frame, frame.Physics.FileSweep(
            GroundBall, transform.Position + mover.currentFrameMovement + StepHeight, Down,
            LayerUtils.GetObstaclesWithoutCharactersMask(frame), SolidThings | QueryFlags.FirstOnly));

    /// The ground was looked for where the step should have ended. Who was stopped far from there looks again under his feet,
    /// or he would climb what has stopped him.
    private static void HandleGravity(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref MovingObject mover, FixedVec3 missing)
    {
        ref var fall = ref mover.gravitionalMovement;
        if (fall.gravityIndex.IsReadyToRead(frame))
        {
            var ground = missing.XZ.SquaredLength <= GroundBall * GroundBall
                ? frame.Physics.Hits(fall.gravityIndex.VerboseRead(frame))
                : frame.Physics.Sweep(
                    GroundBall, transform.Position + StepHeight, Down, LayerUtils.GetObstaclesWithoutCharactersMask(frame),
                    SolidThings | QueryFlags.FirstOnly);
            fall.isGrounded = ground.Count > 0;
            if (fall.isGrounded)
            {
                transform.Position.Y = ground[0].Point.Y;
                mover.lastGroundedPosition = transform.Position;
            }
        }
        SimulationHacks.uHacks.ForceTeleportAfterReachingMinHeight(frame, entity, transform, ref mover);
    }
}
