namespace Cairnfall.Sim;

public sealed partial class MovementSystem
{
    // The radius of the sphere that is cast for the ground, from above step height to below the feet.
    private static readonly Fixed GroundBall = Fixed.Ratio(1, 10);
    private static readonly FixedVec3 StepHeight = new(0, Fixed.Ratio(3, 4), 0);
    private static readonly FixedVec3 Down = new(0, -1, 0);

    private static readonly int GroundLayer = GameLayers.Table.IndexOf("Ground");

    private static void AddGravityQuery(Frame frame, in SimTransform transform, ref MovingObject mover) =>
        mover.gravitionalMovement.gravityIndex.SetIndex(frame, frame.Physics.FileSweep(
            GroundBall, transform.Position + mover.currentFrameMovement + StepHeight, Down,
            LayerUtils.GetObstaclesWithoutCharactersMask(frame), SolidThings | QueryFlags.FirstOnly));

    /// <summary>
    /// The ground query was filed at the planned end of the step. A mover that was stopped far from there queries again under its feet;
    /// otherwise it would climb the obstacle.
    /// </summary>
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
            if (fall.isGrounded && !BeganInsideObstacle(ground[0], transform.Position))
            {
                transform.Position.Y = ground[0].Point.Y;
                mover.lastGroundedPosition = transform.Position;
            }
        }
        SimulationHacks.uHacks.ForceTeleportAfterReachingMinHeight(frame, entity, transform, ref mover);
    }

    /// <summary>
    /// A body squeezed between two obstacles can have its centre in one of them. Lifted by that hit, it would step onto water or a fence
    /// and be stranded there.
    /// </summary>
    private static bool BeganInsideObstacle(in PhysicsHit hit, FixedVec3 feet) =>
        hit.Layer != GroundLayer && hit.Point.Y - feet.Y >= StepHeight.Y - GroundBall;
}
