namespace Cairnfall.Engine;

public enum TreeStatus { Running, Success, Failure }

/// Whom a condition may interrupt when one of the entries that it watches is triggered.
[Flags]
public enum TreeAbort
{
    None = 0,

    /// Its own branch, once it no longer holds.
    Self = 1,

    /// The branches behind its own in a selector, once it holds.
    LowerPriority = 2,

    Both = Self | LowerPriority,
}

// The nodes that a game writes itself. They are made once for all entities, so they remember nothing.

/// Lets its branch begin or not.
public abstract class TreeDecorator<TContext>
{
    /// The entries that it can react to. What is missing is left out.
    public virtual IEnumerable<BlackboardKey?> Watched => [];

    public abstract bool Allows(in TreeUpdate tree, in TContext context);
}

/// Looks around while its branch runs: when the branch begins and then at its interval.
public abstract class TreeService<TContext>
{
    /// Before the first update of the branch.
    public virtual void OnEnter(in TreeUpdate tree, in TContext context) { }

    public virtual void OnUpdate(in TreeUpdate tree, in TContext context) { }
}

/// Does something, over one or many ticks. Entered and updated in the same tick; left in the tick in which it ends or is interrupted.
public abstract class TreeLeaf<TContext> : TreeNode<TContext>
{
    public override string Name => GetType().Name;

    public virtual void OnEnter(in TreeUpdate tree, in TContext context) { }
    public abstract TreeStatus OnUpdate(in TreeUpdate tree, in TContext context);
    public virtual void OnExit(in TreeUpdate tree, in TContext context) { }
}
