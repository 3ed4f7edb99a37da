namespace Cairnfall.Sim;

/// Moves everybody who was shoved.
public sealed class PushableObjectSystem : TickSystem, IPrePhysicsUpdate, IComponentAdded<PushableObject>
{
    public void PrePhysicsUpdate(Frame frame) { }

    public override void Update(Frame frame) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref PushableObject pushable) { }
}
