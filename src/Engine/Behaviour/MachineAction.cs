namespace Cairnfall.Engine;

/// <summary>An action of a state. One instance serves all entities, so it must keep no state.</summary>
public abstract class MachineAction<TContext>
{
    public abstract void Update(Frame frame, EntityHandle entity, in TContext context);
}
