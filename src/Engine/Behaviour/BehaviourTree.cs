namespace Cairnfall.Engine;

/// <summary>A bot's behaviour tree. It is written in code and shared by all entities.</summary>
public abstract class BehaviourTree : ConfigAsset
{
    internal abstract string PathOf(int node);
}

/// <summary>A behaviour tree whose nodes get a TContext from the game.</summary>
public abstract class BehaviourTree<TContext> : BehaviourTree
{
    protected BehaviourTree(TreeNode<TContext> top)
    {
        top.Join(this, null);
        if (ServiceCount > ServiceTimes.Length)
            throw new ArgumentException($"{GetType().Name} has {ServiceCount} services; an agent keeps the times of {ServiceTimes.Length}");
    }

    /// <summary>In pre-order: each node before its children.</summary>
    internal List<TreeNode<TContext>> Nodes { get; } = [];
    internal int ServiceCount { get; set; }

    /// <summary>Runs its children in order until one does not fail.</summary>
    protected static TreeNode<TContext> Selector(string name, params TreeNode<TContext>[] children) =>
        new TreeBranch<TContext>(name, TreeStatus.Failure, children);

    /// <summary>Runs its children in order until one fails.</summary>
    protected static TreeNode<TContext> Sequence(string name, params TreeNode<TContext>[] children) =>
        new TreeBranch<TContext>(name, TreeStatus.Success, children);

    internal override string PathOf(int node) => string.Join(" > ", Nodes[node].Path.Skip(1).Select(step => step.Name));

    internal void Update(Frame frame, EntityHandle entity, ref BehaviourTreeAgent agent, ref Blackboard blackboard, in TContext context)
    {
        var triggered = 0UL;
        Span<bool> ended = stackalloc bool[Nodes.Count];
        new TreeRun<TContext>(this, new TreeUpdate(frame, entity, ref agent, ref blackboard, ref triggered), context, ended).Run();
    }
}
