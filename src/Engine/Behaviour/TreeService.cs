namespace Cairnfall.Engine;

/// A periodic task of a branch: it runs when the branch begins and then at its interval. One instance serves all entities, so it
/// must keep no state.
public abstract class TreeService<TContext>
{
    /// Before the first update of the branch.
    public virtual void OnEnter(in TreeUpdate tree, in TContext context) { }

    public virtual void OnUpdate(in TreeUpdate tree, in TContext context) { }
}
