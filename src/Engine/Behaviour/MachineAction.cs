namespace Cairnfall.Engine;

/// One thing that an entity does in a state. It is made once for all entities, so it remembers nothing itself.
public abstract class MachineAction<TContext>
{
    public abstract void Update(Frame frame, EntityHandle entity, in TContext context);
}
