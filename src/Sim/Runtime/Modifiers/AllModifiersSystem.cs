namespace Cairnfall.Sim;

/// Ends modifiers whose time is over.
public sealed class AllModifiersSystem : TickSystem,
    ISignalObjectHit, IComponentAdded<AllModifiersComponent>, IComponentRemoved<AllModifiersComponent>
{
    public override void Update(Frame frame) { }

    public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref AllModifiersComponent modifiers) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref AllModifiersComponent modifiers) { }
}
