using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// Where a bot stands in one of its behaviour trees. A new one begins at the top. The first tree of an entity is a component;
/// a further one is a record in a component of the game, with a blackboard of its own.
public struct BehaviourTreeAgent : IComponent
{
    public AssetId<BehaviourTree> root;
    public AssetId<AIConfig> config;

    /// The innermost one that was reached. All above it are running.
    internal int node;
    internal FrameBool isEntered;
    internal ServiceTimes dueTimes;

    /// Belongs to the leaf that is running: it can keep one number here until it ends.
    public Fixed LeafNumber { get; set; }

    public void Update<TContext>(Frame frame, EntityHandle entity, ref Blackboard blackboard, in TContext context)
    {
        if (frame.Find(root) is { } tree)
            ((BehaviourTree<TContext>)tree).Update(frame, entity, ref this, ref blackboard, context);
    }

    public readonly string NodeName(Frame frame) => frame.Find(root)?.NameOf(node) ?? "";
}

/// When each service of the tree wants to run again, by the behaviour clock.
[InlineArray(Length)]
public struct ServiceTimes
{
    public const int Length = 24;

    private Fixed first;

    public override readonly string ToString() => string.Join(' ', ((ReadOnlySpan<Fixed>)this).ToArray());
}
