namespace Cairnfall.Engine;

public enum TreeStatus { Running, Success, Failure }

/// Does something, over one or many ticks. Entered and first updated in the same tick; left in the tick in which it ends or is
/// interrupted. It is made once for all entities: what it must remember goes into the agent's LeafNumber.
public abstract class TreeLeaf<TContext> : TreeNode<TContext>
{
    public override string Name => GetType().Name;

    public virtual void OnEnter(in TreeUpdate tree, in TContext context) { }
    public abstract TreeStatus OnUpdate(in TreeUpdate tree, in TContext context);
    public virtual void OnExit(in TreeUpdate tree, in TContext context) { }
}
