/*
 * Brings a dash, jump or teleport forward by one tick and returns the character to Standard when
 * it is done. Advance runs after the collision step: a dash has already moved by then and only
 * counts its distance, while jumps and teleports write the position here. The TryPerform methods
 * set the state and the data that these updates read.
 */
namespace Cairnfall.Sim;

// The per-tick updates of dash, jump and teleport, called by MovementSystem.
public partial struct MovingObject
{
    /// <summary>Seconds for which views may show the arrival.</summary>
    private static readonly Fixed ArrivalTime = Fixed.FromRaw(9825);

    internal void Advance(Frame frame, EntityHandle entity, ref SimTransform transform)
    {
        // Must come before the switch: a dash or jump flag raised there then stays up until the
        // next Advance.
        ClearFinshedFlags();
        switch (movementState)
        {
            case MovementState.Dash: UpdateDash(frame); break;
            case MovementState.Jump: UpdateJump(frame, ref transform); break;
            case MovementState.Teleport: UpdateTeleport(frame, entity, ref transform); break;
        }
        // Measured against the position that the previous Advance left, so pushes count too. On
        // the first tick there is none, and the value stays as it is.
        if (lastFramePosition.isAvailable)
            realFrameMovement = lastFramePosition.target - transform.Position;
        lastFramePosition = transform.Position;
    }

    private void ClearFinshedFlags()
    {
        dashMovement.dashFinishedOneFrame = false;
        jumpMovement.jumpFinishedOneFrame = false;
    }

    /// <summary>A blocked dash takes no longer: the planned distance is counted, not the distance covered.</summary>
    private void UpdateDash(Frame frame)
    {
        dashMovement.distance += currentFrameMovement.XZ.Length;
        // With a range of 5 and steps of 0.6, eight updates count 4.8 and the ninth 5.4, so a dash
        // may go up to one step beyond its range. Without direction or speed the count would not
        // grow, so such a dash ends at once.
        if (dashMovement.distance < dashMovement.range && dashMovement.direction != FixedVec3.Zero && dashMovement.speed != 0)
            return;
        dashMovement.dashFinishedOneFrame = true;
        standardMovement.movementMask = LayerUtils.GetAllObstaclesMask(frame);
        movementState = MovementState.Standard;
    }

    private void UpdateJump(Frame frame, ref SimTransform transform)
    {
        var (from, to) = (jumpMovement.sourcePosition, jumpMovement.targetPosition);
        // Computed afresh from both ends, so no error adds up over the ticks. At height 2 and half
        // the time the arc adds -8 * 0.25 + 8 * 0.5 = 2 units.
        transform.Position = Parabola.GetProgress(from, to, jumpMovement.height, Fixed.Clamp01(jumpMovement.jumpTimer.GetProgress(frame)));
        if (from.XZ != to.XZ)
            transform.Rotation = FixedQuat.LookRotation((to - from).XZ.OnGround);
        if (!jumpMovement.jumpTimer.IsCountingCompleted(frame))
            return;
        jumpMovement.jumpFinishedOneFrame = true;
        movementState = MovementState.Standard;
    }

    /// <summary>Until the teleport ends the body is on layer 0, which no query includes.</summary>
    private void UpdateTeleport(Frame frame, EntityHandle entity, ref SimTransform transform)
    {
        if (!frame.TryGet<SimCollider>(entity, out var collider))
            return;
        collider.Value.Layer = 0;
        transform.Position = teleportMovement.targetPosition;
        frame.MarkJump(entity);
        if (!teleportMovement.teleportTimer.IsCountingCompleted(frame))
            return;
        // TryPerformTeleport saved this layer before the first update set it to 0.
        collider.Value.Layer = teleportMovement.layerBeforeTeleport;
        teleportMovement.teleportFinishedOneFrame = true;
        movementState = MovementState.Standard;
        frame.Events.MovingObjectFinishTeleport(entity, ArrivalTime);
    }
}
