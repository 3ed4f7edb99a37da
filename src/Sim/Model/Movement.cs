namespace Cairnfall.Sim;

public enum MovementState { Standard = 0, Jump = 1, Dash = 2, Teleport = 3 }

/// Whoever walks, dashes, jumps or teleports. Others write the wish; the movement system alone writes positions.
public partial struct MovingObject : IComponent
{
    public Fixed movementCollision2DRadius;
    public MovementState movementState;

    /// Planned for this tick, before anything stands in the way.
    public FixedVec3 currentFrameMovement;

    /// From the present position back to the last one.
    public FixedVec3 realFrameMovement;
    [WorldPosition] public NullVector3 lastFramePosition;
    [WorldPosition] public FixedVec3 lastGroundedPosition;
    public PhysicQueryIndex currentFrameMovementIndex;
    public StandardMovement standardMovement;
    public GravitionalMovement gravitionalMovement;
    public DashMovement dashMovement;
    public JumpMovement jumpMovement;
    public TeleportMovement teleportMovement;
}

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

/// Whoever can be shoved by a hit.
public partial struct PushableObject : IComponent
{
    public EntityHandle owner;

    /// Taken off the momentum of every push.
    public Fixed weight;
    public PhysicQueryIndex overlapIndex;

    /// Planned for this tick.
    public FixedVec3 calculatedMovement;
    public ActivePush activePush;
}

public partial struct ActivePush
{
    public FrameBool active;
    public Timer timer;
    public FixedVec2 pushDirection;
    public Fixed pushVelocity;
}
