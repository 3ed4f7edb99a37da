namespace Cairnfall.Sim;

/// <summary>
/// Moves every character that walks, dashes, jumps or teleports. Before physics it plans the step and files the queries; after physics
/// it makes as much of the step as the results allow.
/// </summary>
public sealed partial class MovementSystem : TickSystem, IPrePhysicsUpdate, IComponentAdded<MovingObject>, IComponentAdded<SimCollider>
{
    /// <summary>Lengths below this, about a thousandth, count as zero.</summary>
    private static readonly Fixed Epsilon = Fixed.FromRaw(66);

    private static readonly Fixed MaxPenetration = Fixed.Ratio(15, 100);

    public void PrePhysicsUpdate(Frame frame)
    {
        foreach (var (entity, transform, found) in frame.FilterAlive<SimTransform, MovingObject>())
        {
            ref var mover = ref found.Value;
            if (!mover.IsKinematic)
                continue;
            if (mover.movementState == MovementState.Dash)
                PlanDash(frame, ref mover);
            else
                PlanWalk(frame, entity, ref mover);
            AddMoveQuery(frame, entity, transform.Value, ref mover);
            AddGravityQuery(frame, transform.Value, ref mover);
        }
    }

    public override void Update(Frame frame)
    {
        foreach (var (entity, found, mover) in frame.FilterAlive<SimTransform, MovingObject>())
        {
            ref var transform = ref found.Value;
            if (mover.Value.IsKinematic)
            {
                var end = transform.Position + mover.Value.currentFrameMovement;
                MoveObject(frame, entity, ref transform, ref mover.Value);
                HandleGravity(frame, entity, ref transform, ref mover.Value, end - transform.Position);
            }
            mover.Value.Advance(frame, entity, ref transform);
        }
    }

    public void OnAdded(Frame frame, EntityHandle entity, ref MovingObject mover)
    {
        mover.movementCollision2DRadius = GetColliderRadius(frame, entity);
        mover.standardMovement.movementMask = LayerUtils.GetAllObstaclesMask(frame);
        mover.standardMovement.maxPenetration = MaxPenetration;
    }

    public void OnAdded(Frame frame, EntityHandle entity, ref SimCollider collider) => TrySetColliderRadius(frame, entity);

    /// <summary>A template may add the collider before or after the MovingObject.</summary>
    private static void TrySetColliderRadius(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<MovingObject>(entity, out var mover))
            mover.Value.movementCollision2DRadius = GetColliderRadius(frame, entity);
    }

    /// <summary>Stops all movement for good when the match is over.</summary>
    public static void DisableAndResetMovingObjects(Frame frame)
    {
        foreach (var (_, mover, modifiers) in frame.FilterAlive<MovingObject, AllModifiersComponent>())
        {
            modifiers.Value.ActivateModifier(frame, ModifierType.SteeringDisabled, 0);
            mover.Value.Reset();
        }
    }

    private static Fixed GetColliderRadius(Frame frame, EntityHandle entity) =>
        frame.TryGet<SimCollider>(entity, out var collider) ? collider.Value.Shape.BoundingRadius : Fixed.Half;
}
