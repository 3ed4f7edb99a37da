namespace Cairnfall.Sim;

/// Whoever walks, dashes, jumps or teleports. Others write the wish; the movement system alone writes positions.
public partial struct MovingObject : IComponent, ICharacterLifecycle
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

    /// More than any dash is long.
    private static readonly Fixed Far = 10000;

    /// It goes on foot, and whatever stands in the way counts. Otherwise its way is fixed.
    public readonly bool IsKinematic => movementState is MovementState.Standard or MovementState.Dash;

    public readonly bool CanPerformDash => movementState == MovementState.Standard;
    public readonly bool CanPerformJump => movementState == MovementState.Standard;
    public readonly bool CanPerformTeleport => movementState == MovementState.Standard;

    /// The layers that stand in its way. A dash that ends sets them back.
    public int StandardMovementMask
    {
        set => standardMovement.movementMask = value;
    }

    /// False when it is busy, or when there is no way to go. A direction that is 1 long is covered at the given speed.
    public bool TryPerformDash(FixedVec3 direction, Fixed range, Fixed speed)
    {
        if (!CanPerformDash || range == 0 || speed == 0 || direction == FixedVec3.Zero)
            return false;
        movementState = MovementState.Dash;
        dashMovement = dashMovement with
        {
            direction = direction, range = range, speed = speed, distance = 0, dashFinishedOneFrame = false,
        };
        return true;
    }

    /// In an arc of that height, over everything and in exactly that time.
    public bool TryPerformJump(Frame frame, FixedVec3 sourcePosition, FixedVec3 targetPosition, Fixed height, Fixed jumpTime)
    {
        if (!CanPerformJump)
            return false;
        movementState = MovementState.Jump;
        jumpMovement = jumpMovement with
        {
            sourcePosition = sourcePosition, targetPosition = targetPosition, height = height, jumpFinishedOneFrame = false,
        };
        jumpMovement.jumpTimer.SetAndStartTimer(frame, jumpTime);
        return true;
    }

    /// It stands on the target at once, where nothing can touch it before the delay is over. Who has no collider stays, and the
    /// answer is yes all the same.
    public bool TryPerformTeleport(
        Frame frame, EntityHandle entityRef, FixedVec3 sourcePosition, FixedVec3 targetPosition, Fixed delay)
    {
        if (!CanPerformTeleport)
            return false;
        if (!frame.TryGet<SimCollider>(entityRef, out var collider))
            return true;
        frame.Events.MovingObjectBeginTeleport(entityRef, sourcePosition, targetPosition);
        movementState = MovementState.Teleport;
        teleportMovement = teleportMovement with
        {
            sourcePosition = sourcePosition, targetPosition = targetPosition, layerBeforeTeleport = collider.Value.Layer,
            teleportFinishedOneFrame = false,
        };
        teleportMovement.teleportTimer.SetAndStartTimer(frame, delay);
        return true;
    }

    /// The dash ends in its next update.
    public void StopDash() => dashMovement.distance += Far;

    /// Stands still, whatever it was doing.
    public void Reset()
    {
        movementState = MovementState.Standard;
        currentFrameMovementIndex = default;
        gravitionalMovement.gravityIndex = default;
        standardMovement.inputMovementVector = FixedVec2.Zero;
        standardMovement.currentFrameVelocity = FixedVec3.Zero;
        standardMovement.visibleMovementSpeed = 0;
        currentFrameMovement = FixedVec3.Zero;
        realFrameMovement = FixedVec3.Zero;
    }

    public void OnPermanentDeath(Frame frame, EntityHandle entity) => Reset();
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => Reset();
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}
