/*
 * Plans the displacement of each active push before physics and files an overlap at its end; after
 * physics, Update adds the part that walls and crates allow. Plan, query index and timer are kept
 * in the PushableObject between the phases. The MovingObject is required because its radius goes
 * into the collision check.
 */
namespace Cairnfall.Sim;

/// <summary>Moves pushed characters, on top of their own movement. They pass through characters but not through walls and crates.</summary>
public sealed class PushableObjectSystem : TickSystem, IPrePhysicsUpdate, IComponentAdded<PushableObject>
{
    public void PrePhysicsUpdate(Frame frame)
    {
        foreach (var (entity, transform, found, _) in frame.FilterAlive<SimTransform, PushableObject, MovingObject>())
        {
            ref var pushed = ref found.Value;
            if (!pushed.activePush.active)
                continue;
            // The speed is in units per second: 7 at a tick of 0.05 seconds gives 0.35 units.
            pushed.calculatedMovement = (pushed.activePush.pushDirection * pushed.activePush.pushVelocity * frame.DeltaTime).OnGround;
            pushed.overlapIndex.SetIndex(frame, MovementSystem.GetHorizontalMovementQueryIndex(
                frame, entity, transform.Value, pushed.calculatedMovement, LayerUtils.GetObstaclesWithoutCharactersMask(frame)));
        }
    }

    public override void Update(Frame frame)
    {
        foreach (var (entity, transform, pushed, mover) in frame.FilterAlive<SimTransform, PushableObject, MovingObject>())
        {
            if (pushed.Value.activePush.active)
                Push(frame, entity, ref transform.Value, ref pushed.Value, mover.Value.movementCollision2DRadius);
        }
    }

    public void OnAdded(Frame frame, EntityHandle entity, ref PushableObject pushable) => pushable.owner = entity;

    private static void Push(Frame frame, EntityHandle entity, ref SimTransform transform, ref PushableObject pushed, Fixed radius)
    {
        // The tick that finds the timer finished makes no step, although one was planned before
        // physics.
        if (pushed.activePush.timer.IsCountingCompleted(frame))
        {
            pushed.activePush.Clear();
        }
        else if (pushed.overlapIndex.IsReadyToRead(frame))
        {
            // The mask has to match the one used for filing, since a long step is checked again in
            // parts with it.
            transform.Position += MovementSystem.CheckNewPositionWithOverlap(
                frame, entity, pushed.overlapIndex, pushed.calculatedMovement, radius, LayerUtils.GetObstaclesWithoutCharactersMask(frame));
            // Each result serves one step; the next planning files a new query.
            pushed.overlapIndex.Clear();
        }
    }
}
