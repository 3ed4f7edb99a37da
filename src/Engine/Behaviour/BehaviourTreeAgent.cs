using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>
/// A bot's state in one of its behaviour trees; a new one starts at the root. An entity's first tree is this component; a further
/// one is a field in a component of the game, with its own blackboard.
/// </summary>
public partial struct BehaviourTreeAgent : IComponent
{
    public AssetId<BehaviourTree> root;
    public AssetId<AIConfig> config;

    /// <summary>The innermost node reached. All its ancestors are running.</summary>
    internal int node;
    internal FrameBool isEntered;
    internal ServiceTimes dueTimes;

    /// <summary>Scratch storage of the running leaf, valid until the leaf ends.</summary>
    public Fixed LeafNumber { get; set; }

    public void Update<TContext>(Frame frame, EntityHandle entity, ref Blackboard blackboard, in TContext context)
    {
        if (frame.Find(root) is { } tree)
            ((BehaviourTree<TContext>)tree).Update(frame, entity, ref this, ref blackboard, context);
    }

    /// <summary>The names from below the root down to the present node, for debugging: "Fight > ChaseLeaf".</summary>
    public readonly string BranchName(Frame frame) => frame.Find(root)?.PathOf(node) ?? "";
}

/// <summary>When each service of the tree is due again, by the behaviour clock.</summary>
[InlineArray(Length)]
public partial struct ServiceTimes
{
    public const int Length = 24;

    private Fixed first;

    public override readonly string ToString() => string.Join(' ', ((ReadOnlySpan<Fixed>)this).ToArray());
}
