namespace Cairnfall.Engine;

/// <summary>A node of a behaviour tree, with the conditions and services of its branch.</summary>
public abstract class TreeNode<TContext>
{
    public abstract string Name { get; }

    internal int Number { get; private set; }
    internal List<Condition> Conditions { get; } = [];
    internal List<Service> Services { get; } = [];

    /// <summary>From the root to this node.</summary>
    internal TreeNode<TContext>[] Path { get; private set; } = [];

    internal TreeBranch<TContext>? Parent { get; private set; }

    /// <summary>Adds a condition; all must hold for the node to be entered.</summary>
    public TreeNode<TContext> When(TreeDecorator<TContext> condition, TreeAbort abort = TreeAbort.None)
    {
        Conditions.Add(new Condition(condition, abort, [.. condition.Watched.OfType<BlackboardKey>()]));
        return this;
    }

    /// <summary>Adds a service. `every` is in seconds of the behaviour clock; 0 is every tick.</summary>
    public TreeNode<TContext> With(TreeService<TContext> service, Fixed every)
    {
        Services.Add(new Service(service, every));
        return this;
    }

    internal virtual void Join(BehaviourTree<TContext> tree, TreeBranch<TContext>? parent)
    {
        if (Path.Length > 0)
            throw new ArgumentException($"{Name} stands in a tree already; each place needs a node of its own");
        Parent = parent;
        Path = [.. parent?.Path ?? [], this];
        Number = tree.Nodes.Count;
        tree.Nodes.Add(this);
        foreach (var service in Services)
            service.Number = tree.ServiceCount++;
    }

    internal sealed record Condition(TreeDecorator<TContext> Decorator, TreeAbort Abort, BlackboardKey[] Watched);

    internal sealed record Service(TreeService<TContext> Node, Fixed Interval)
    {
        public int Number { get; set; }
    }
}
