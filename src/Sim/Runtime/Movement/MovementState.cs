namespace Cairnfall.Sim;

public enum MovementState { Standard = 0, Jump = 1, Dash = 2, Teleport = 3 }

public partial struct StandardMovement
{
    /// <summary>The layers that block movement.</summary>
    public int movementMask;

    /// <summary>A step along an axis is dropped when it would go deeper than this into an obstacle.</summary>
    public Fixed maxPenetration;

    /// <summary>The movement input on the ground plane.</summary>
    public FixedVec2 inputMovementVector;
    public FixedVec3 currentFrameVelocity;
    public FrameBool isMoving;

    /// <summary>The speed along the ground, for animation and footsteps.</summary>
    public Fixed visibleMovementSpeed;

    /// <summary>The smoothed input direction.</summary>
    public FixedVec2 currentDirAfterLerp;
    public Fixed baseSpeed;

    /// <summary>How quickly the direction follows the input, per second.</summary>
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
    /// <summary>Not normalised: its length scales the speed.</summary>
    public FixedVec3 direction;
    public Fixed distance;
    public Fixed range;
    public Fixed speed;
    public Fixed visibleMovementSpeed;

    /// <summary>True from the update in which the dash ends until the next one.</summary>
    public FrameBool dashFinishedOneFrame;
}

public partial struct JumpMovement
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;

    /// <summary>Height of the arc at its middle.</summary>
    public Fixed height;
    public Timer jumpTimer;

    /// <summary>True from the update in which the jump ends until the next one.</summary>
    public FrameBool jumpFinishedOneFrame;
}

public partial struct TeleportMovement
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;
    public int layerBeforeTeleport;
    public Timer teleportTimer;

    /// <summary>Stays true until the next teleport begins.</summary>
    public FrameBool teleportFinishedOneFrame;

    /// <summary>When this timer completes, the forced teleport resets a hero whose dash or jump has not ended.</summary>
    public Timer safetyResetTimer;
}
