using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// A bot's state in one of its behaviour trees; a new one starts at the root. An entity's first tree is this component; a further
/// one is a field in a component of the game, with its own blackboard.
public partial struct BehaviourTreeAgent : IComponent
{
    public AssetId<BehaviourTree> root;
    public AssetId<AIConfig> config;

    /// The innermost node reached. All its ancestors are running.
    internal int node;
    internal FrameBool isEntered;
    internal ServiceTimes dueTimes;

    /// Scratch storage of the running leaf, valid until the leaf ends.
    public Fixed LeafNumber { get; set; }

    public void Update<TContext>(Frame frame, EntityHandle entity, ref Blackboard blackboard, in TContext context)
    {
        if (frame.Find(root) is { } tree)
            ((BehaviourTree<TContext>)tree).Update(frame, entity, ref this, ref blackboard, context);
    }

    /// The names from below the root down to the present node, for debugging: "Fight > ChaseLeaf".
    public readonly string BranchName(Frame frame) => frame.Find(root)?.PathOf(node) ?? "";
}

/// When each service of the tree is due again, by the behaviour clock.
[InlineArray(Length)]
public partial struct ServiceTimes
{
    public const int Length = 24;

    private Fixed first;

    public override readonly string ToString() => string.Join(' ', ((ReadOnlySpan<Fixed>)this).ToArray());
}
