namespace Cairnfall.Engine;

/// Lets its branch begin or not. It is made once for all entities, so it remembers nothing itself.
public abstract class TreeDecorator<TContext>
{
    /// The entries that it can react to. Parameters that read no entry have no key and may stand here all the same.
    public virtual IEnumerable<BlackboardKey?> Watched => [];

    public abstract bool Allows(in TreeUpdate tree, in TContext context);
}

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
