namespace Cairnfall.Engine;

/// <summary>
/// A selector or a sequence. A selector continues after a child's failure, a sequence after a success; any other result is the
/// branch's own.
/// </summary>
internal sealed class TreeBranch<TContext>(string name, TreeStatus goesOnAfter, TreeNode<TContext>[] children) : TreeNode<TContext>
{
    public override string Name => name;

    public bool IsSelector => goesOnAfter == TreeStatus.Failure;
    public TreeNode<TContext>[] Children => children;

    public TreeNode<TContext>? After(TreeNode<TContext> child, TreeStatus end)
    {
        var next = Array.IndexOf(children, child) + 1;
        return end == goesOnAfter && next < children.Length ? children[next] : null;
    }

    internal override void Join(BehaviourTree<TContext> tree, TreeBranch<TContext>? parent)
    {
        if (children.Length == 0)
            throw new ArgumentException($"{name} has no children");
        base.Join(tree, parent);
        foreach (var child in children)
            child.Join(tree, this);
    }
}
