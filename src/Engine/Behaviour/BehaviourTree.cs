namespace Cairnfall.Engine;

/// A tree that bots think with. It is written in code and belongs to no entity.
public abstract class BehaviourTree : ConfigAsset
{
    internal abstract string NameOf(int node);
}

/// TContext is what the game hands to every node.
public abstract class BehaviourTree<TContext> : BehaviourTree
{
    protected BehaviourTree(TreeNode<TContext> top)
    {
        top.Join(this, null);
        if (ServiceCount > ServiceTimes.Length)
            throw new ArgumentException($"{GetType().Name} has {ServiceCount} services; an agent keeps the times of {ServiceTimes.Length}");
    }

    /// From the top down, each before its children.
    internal List<TreeNode<TContext>> Nodes { get; } = [];
    internal int ServiceCount { get; set; }

    /// The first child that does not fail.
    protected static TreeNode<TContext> Selector(string name, params TreeNode<TContext>[] children) =>
        new TreeBranch<TContext>(name, TreeStatus.Failure, children);

    /// One child after the other, until one fails.
    protected static TreeNode<TContext> Sequence(string name, params TreeNode<TContext>[] children) =>
        new TreeBranch<TContext>(name, TreeStatus.Success, children);

    internal override string NameOf(int node) => Nodes[node].Name;

    internal void Update(Frame frame, EntityHandle entity, ref BehaviourTreeAgent agent, ref Blackboard blackboard, in TContext context)
    {
        var triggered = 0UL;
        Span<bool> ended = stackalloc bool[Nodes.Count];
        new TreeRun<TContext>(this, new TreeUpdate(frame, entity, ref agent, ref blackboard, ref triggered), context, ended).Run();
    }
}
