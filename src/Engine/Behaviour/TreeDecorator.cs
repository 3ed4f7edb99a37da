namespace Cairnfall.Engine;

/// A condition that lets its branch begin. One instance serves all entities, so it must keep no state.
public abstract class TreeDecorator<TContext>
{
    /// The blackboard keys that it reacts to. Nulls, from parameters without a key, are allowed.
    public virtual IEnumerable<BlackboardKey?> Watched => [];

    public abstract bool Allows(in TreeUpdate tree, in TContext context);
}

/// What a condition may abort when an entry that it watches is triggered.
[Flags]
public enum TreeAbort
{
    None = 0,

    /// Its own branch, once the condition no longer holds.
    Self = 1,

    /// The later branches of its selector, once the condition holds.
    LowerPriority = 2,

    Both = Self | LowerPriority,
}
