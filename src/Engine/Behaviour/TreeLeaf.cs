namespace Cairnfall.Engine;

public enum TreeStatus { Running, Success, Failure }

/// <summary>
/// An action of a tree, lasting one or many ticks. It is entered and first updated in the same tick, and exited in the tick in
/// which it ends or is aborted. One instance serves all entities: keep state in the agent's LeafNumber.
/// </summary>
public abstract class TreeLeaf<TContext> : TreeNode<TContext>
{
    public override string Name => GetType().Name;

    public virtual void OnEnter(in TreeUpdate tree, in TContext context) { }
    public abstract TreeStatus OnUpdate(in TreeUpdate tree, in TContext context);
    public virtual void OnExit(in TreeUpdate tree, in TContext context) { }
}
