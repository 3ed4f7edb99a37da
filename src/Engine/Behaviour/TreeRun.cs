namespace Cairnfall.Engine;

/// <summary>
/// One update of one tree. The agent always points at the next node, so after an exception the tree can be updated again. A node
/// that ended in this update is not re-entered before the next, so that other rules see what a leaf released.
/// </summary>
internal readonly ref struct TreeRun<TContext>
{
    private readonly BehaviourTree<TContext> graph;
    private readonly TreeUpdate tree;
    private readonly ref readonly TContext context;
    private readonly Span<bool> ended;

    public TreeRun(BehaviourTree<TContext> graph, TreeUpdate tree, in TContext context, Span<bool> ended)
    {
        this.graph = graph;
        this.tree = tree;
        this.context = ref context;
        this.ended = ended;
    }

    private TreeNode<TContext> Present => graph.Nodes[tree.Agent.node];

    /// <summary>The running nodes, from the root down.</summary>
    private ReadOnlySpan<TreeNode<TContext>> Running => tree.Agent.isEntered ? Present.Path : Present.Path.AsSpan(..^1);

    /// <summary>False once a node has destroyed its own entity, whose memory must then not be written.</summary>
    private bool IsThere => !tree.Agent.root.IsNone;

    public void Run()
    {
        foreach (var node in Running)
        {
            foreach (var service in node.Services)
            {
                if (IsThere && tree.Agent.dueTimes[service.Number] <= tree.Frame.BehaviourTime)
                    Update(service);
            }
        }
        while (Interrupt() || (tree.Agent.isEntered ? GoOn() : Enter())) { }
    }

    private void Update(TreeNode<TContext>.Service service)
    {
        tree.Agent.dueTimes[service.Number] = tree.Frame.BehaviourTime + service.Interval;
        service.Node.OnUpdate(tree, context);
    }

    // The steps. Each returns whether there is more to do in this update.

    private bool Enter()
    {
        if (!IsThere || ended[tree.Agent.node])
            return false;
        var node = Present;
        if (!Allows(node))
            return MoveBehind(node, TreeStatus.Failure);
        tree.Agent.isEntered = true;
        tree.Agent.LeafNumber = Fixed.Zero;
        foreach (var service in node.Services)
        {
            service.Node.OnEnter(tree, context);
            if (IsThere)
                Update(service);
        }
        if (IsThere)
            (node as TreeLeaf<TContext>)?.OnEnter(tree, context);
        return IsThere;
    }

    private bool GoOn()
    {
        if (Present is TreeBranch<TContext> branch)
            return MoveTo(branch.Children[0]);
        var leaf = (TreeLeaf<TContext>)Present;
        var status = leaf.OnUpdate(tree, context);
        if (status == TreeStatus.Running)
            return Interrupt();
        return IsThere && End(leaf, status);
    }

    /// <summary>Re-tests the conditions that watch a triggered entry, from the root down. The first that aborts wins.</summary>
    private bool Interrupt()
    {
        if (!tree.HasTriggers || !IsThere)
            return false;
        var (node, better) = FindInterrupted();
        tree.ClearTriggers();
        return node != null && End(node, TreeStatus.Failure, better);
    }

    private (TreeNode<TContext>? Interrupted, TreeNode<TContext>? Better) FindInterrupted()
    {
        foreach (var node in Present.Path)
        {
            for (var i = 0; node.Parent is { IsSelector: true } selector && selector.Children[i] != node; i++)
            {
                if (IsTriggered(selector.Children[i], TreeAbort.LowerPriority) && Allows(selector.Children[i]))
                    return (node, selector.Children[i]);
            }
            if (IsTriggered(node, TreeAbort.Self) && !Allows(node))
                return (node, null);
        }
        return default;
    }

    private bool IsTriggered(TreeNode<TContext> node, TreeAbort abort)
    {
        foreach (var condition in node.Conditions)
        {
            if ((condition.Abort & abort) != 0 && tree.IsTriggered(condition.Watched))
                return true;
        }
        return false;
    }

    private bool Allows(TreeNode<TContext> node)
    {
        foreach (var condition in node.Conditions)
        {
            if (!condition.Decorator.Allows(tree, context))
                return false;
        }
        return true;
    }

    /// <summary>Ends a node and its running children, then continues after it or at goTo.</summary>
    private bool End(TreeNode<TContext> node, TreeStatus status, TreeNode<TContext>? goTo = null)
    {
        foreach (var running in Running[(node.Path.Length - 1)..])
            ended[running.Number] = true;
        var leaf = tree.Agent.isEntered ? Present as TreeLeaf<TContext> : null;
        var goesOn = goTo != null ? MoveTo(goTo) : MoveBehind(node, status);
        leaf?.OnExit(tree, context);
        return goesOn;
    }

    private bool MoveBehind(TreeNode<TContext> node, TreeStatus status)
    {
        for (; node.Parent is { } branch; node = branch)
        {
            if (branch.After(node, status) is { } next)
                return MoveTo(next);
            ended[branch.Number] = true;
        }
        MoveTo(node);
        return false;
    }

    private bool MoveTo(TreeNode<TContext> node)
    {
        tree.Agent.node = node.Number;
        tree.Agent.isEntered = false;
        return true;
    }
}
