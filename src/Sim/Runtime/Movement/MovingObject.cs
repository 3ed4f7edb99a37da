namespace Cairnfall.Sim;

/// <summary>A character that walks, dashes, jumps or teleports. Other rules set the input; only MovementSystem writes positions.</summary>
public partial struct MovingObject : IComponent, ICharacterLifecycle
{
    public Fixed movementCollision2DRadius;
    public MovementState movementState;

    /// <summary>The step planned for this tick, before collisions.</summary>
    public FixedVec3 currentFrameMovement;

    /// <summary>From the present position back to the last one.</summary>
    public FixedVec3 realFrameMovement;
    [WorldPosition] public NullVector3 lastFramePosition;
    [WorldPosition] public FixedVec3 lastGroundedPosition;
    public PhysicQueryIndex currentFrameMovementIndex;
    public StandardMovement standardMovement;
    public GravitionalMovement gravitionalMovement;
    public DashMovement dashMovement;
    public JumpMovement jumpMovement;
    public TeleportMovement teleportMovement;

    /// <summary>Longer than any dash.</summary>
    private static readonly Fixed Far = 10000;

    /// <summary>Walking and dashing collide with obstacles; jumps and teleports follow a fixed path.</summary>
    public readonly bool IsKinematic => movementState is MovementState.Standard or MovementState.Dash;

    public readonly bool CanPerformDash => movementState == MovementState.Standard;
    public readonly bool CanPerformJump => movementState == MovementState.Standard;
    public readonly bool CanPerformTeleport => movementState == MovementState.Standard;

    /// <summary>The layers that block movement. The end of a dash resets them.</summary>
    public int StandardMovementMask
    {
        set => standardMovement.movementMask = value;
    }

    /// <summary>False when the mover is busy, or when direction, range or speed is 0. The direction's length scales the speed.</summary>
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

    /// <summary>Jumps in an arc of that height and in exactly that time, ignoring obstacles.</summary>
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

    /// <summary>
    /// Moves to the target at once and stays untouchable until the delay is over. An entity without a collider does not move, but the
    /// result is still true.
    /// </summary>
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

    /// <summary>The dash ends in its next update.</summary>
    public void StopDash() => dashMovement.distance += Far;

    /// <summary>Stops any movement in progress.</summary>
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

    /// <summary>The dead do not move, so a body in mid-jump is set down: below, or at the nearest free place back on its way.</summary>
    public void OnTemporaryDeath(Frame frame, EntityHandle entity)
    {
        if (movementState == MovementState.Jump && frame.TryGet<SimTransform>(entity, out var transform))
        {
            var takeOff = jumpMovement.sourcePosition;
            transform.Value.Position = Landing.StepClear(frame, takeOff, transform.Value.Position with { Y = takeOff.Y });
        }
        Reset();
    }

    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}
