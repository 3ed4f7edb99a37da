namespace Cairnfall.Sim;

public enum MovementState { Standard = 0, Jump = 1, Dash = 2, Teleport = 3 }

public struct StandardMovement
{
    /// Layers that stand in the way.
    public int movementMask;

    /// Deeper in an obstacle, a step along that axis is not made.
    public Fixed maxPenetration;

    /// Where its owner wants to go, on the ground.
    public FixedVec2 inputMovementVector;
    public FixedVec3 currentFrameVelocity;
    public FrameBool isMoving;

    /// Along the ground, for legs and footsteps.
    public Fixed visibleMovementSpeed;

    /// The wish as it is followed: it turns in gently.
    public FixedVec2 currentDirAfterLerp;
    public Fixed baseSpeed;

    /// How quickly the direction follows the wish, per second.
    public Fixed baseAcceleration;
}

public struct GravitionalMovement
{
    public PhysicQueryIndex gravityIndex;
    public Fixed freeFallSpeed;
    public FrameBool isGrounded;
}

public struct DashMovement
{
    /// Its length counts: it scales the speed.
    public FixedVec3 direction;
    public Fixed distance;
    public Fixed range;
    public Fixed speed;
    public Fixed visibleMovementSpeed;

    /// From the update in which the dash ends to the next one.
    public FrameBool dashFinishedOneFrame;
}

public struct JumpMovement
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;

    /// Of the arc in its middle.
    public Fixed height;
    public Timer jumpTimer;

    /// From the update in which the jump ends to the next one.
    public FrameBool jumpFinishedOneFrame;
}

public struct TeleportMovement
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;
    public int layerBeforeTeleport;
    public Timer teleportTimer;

    /// Until the next teleport begins.
    public FrameBool teleportFinishedOneFrame;

    /// The forced teleport frees a hero that is stuck when it completes.
    public Timer safetyResetTimer;
}
