namespace Cairnfall.Engine;

/// A place in a tree, with the conditions and services of the branch that begins there.
public abstract class TreeNode<TContext>
{
    public abstract string Name { get; }

    internal int Number { get; private set; }
    internal List<Condition> Conditions { get; } = [];
    internal List<Service> Services { get; } = [];

    /// From the top of the tree to this node.
    internal TreeNode<TContext>[] Path { get; private set; } = [];

    internal TreeBranch<TContext>? Parent { get; private set; }

    /// All conditions must hold when the tree comes here.
    public TreeNode<TContext> When(TreeDecorator<TContext> condition, TreeAbort abort = TreeAbort.None)
    {
        Conditions.Add(new Condition(condition, abort, [.. condition.Watched.OfType<BlackboardKey>()]));
        return this;
    }

    /// In seconds of the behaviour clock; 0 is every tick.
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
