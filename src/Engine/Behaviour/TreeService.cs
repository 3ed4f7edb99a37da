namespace Cairnfall.Engine;

/// <summary>
/// A periodic task of a branch: it runs when the branch begins and then at its interval. One instance serves all entities, so it
/// must keep no state.
/// </summary>
public abstract class TreeService<TContext>
{
    /// <summary>Runs when the branch begins, before the first OnUpdate.</summary>
    public virtual void OnEnter(in TreeUpdate tree, in TContext context) { }

    public virtual void OnUpdate(in TreeUpdate tree, in TContext context) { }
}
