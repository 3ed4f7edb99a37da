namespace Cairnfall.Engine;

/// A selector goes on to its next child after a failure, a sequence after a success. Any other end is its own.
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
