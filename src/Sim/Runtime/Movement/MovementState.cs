namespace Cairnfall.Sim;

public enum MovementState { Standard = 0, Jump = 1, Dash = 2, Teleport = 3 }

public partial struct StandardMovement
{
    /// The layers that block movement.
    public int movementMask;

    /// A step along an axis is dropped when it would go deeper than this into an obstacle.
    public Fixed maxPenetration;

    /// The movement input on the ground plane.
    public FixedVec2 inputMovementVector;
    public FixedVec3 currentFrameVelocity;
    public FrameBool isMoving;

    /// The speed along the ground, for animation and footsteps.
    public Fixed visibleMovementSpeed;

    /// The smoothed input direction.
    public FixedVec2 currentDirAfterLerp;
    public Fixed baseSpeed;

    /// How quickly the direction follows the input, per second.
    public Fixed baseAcceleration;
}

public partial struct GravitionalMovement
{
    public PhysicQueryIndex gravityIndex;
    public Fixed freeFallSpeed;
    public FrameBool isGrounded;
}

public partial struct DashMovement
{
    /// Not normalised: its length scales the speed.
    public FixedVec3 direction;
    public Fixed distance;
    public Fixed range;
    public Fixed speed;
    public Fixed visibleMovementSpeed;

    /// True from the update in which the dash ends until the next one.
    public FrameBool dashFinishedOneFrame;
}

public partial struct JumpMovement
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;

    /// Height of the arc at its middle.
    public Fixed height;
    public Timer jumpTimer;

    /// True from the update in which the jump ends until the next one.
    public FrameBool jumpFinishedOneFrame;
}

public partial struct TeleportMovement
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;
    public int layerBeforeTeleport;
    public Timer teleportTimer;

    /// Stays true until the next teleport begins.
    public FrameBool teleportFinishedOneFrame;

    /// When this timer completes, the forced teleport resets a hero whose dash or jump has not ended.
    public Timer safetyResetTimer;
}
