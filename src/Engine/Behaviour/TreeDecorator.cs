namespace Cairnfall.Engine;

/// <summary>A condition that lets its branch begin. One instance serves all entities, so it must keep no state.</summary>
public abstract class TreeDecorator<TContext>
{
    /// <summary>The blackboard keys that it reacts to. Nulls, from parameters without a key, are allowed.</summary>
    public virtual IEnumerable<BlackboardKey?> Watched => [];

    public abstract bool Allows(in TreeUpdate tree, in TContext context);
}

/// <summary>What a condition may abort when an entry that it watches is triggered.</summary>
[Flags]
public enum TreeAbort
{
    None = 0,

    /// <summary>Its own branch, once the condition no longer holds.</summary>
    Self = 1,

    /// <summary>The later branches of its selector, once the condition holds.</summary>
    LowerPriority = 2,

    Both = Self | LowerPriority,
}
