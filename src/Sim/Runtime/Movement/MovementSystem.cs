namespace Cairnfall.Sim;

/// Moves everybody who walks, dashes, jumps or teleports.
public sealed class MovementSystem : TickSystem, IPrePhysicsUpdate, IComponentAdded<MovingObject>, IComponentAdded<SimCollider>
{
    public void PrePhysicsUpdate(Frame frame) { }

    public override void Update(Frame frame) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref MovingObject mover) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref SimCollider collider) { }
}
