namespace Cairnfall.Engine;

/// Looks around while its branch runs: when the branch begins and then at its interval.
/// It is made once for all entities, so it remembers nothing itself.
public abstract class TreeService<TContext>
{
    /// Before the first update of the branch.
    public virtual void OnEnter(in TreeUpdate tree, in TContext context) { }

    public virtual void OnUpdate(in TreeUpdate tree, in TContext context) { }
}
