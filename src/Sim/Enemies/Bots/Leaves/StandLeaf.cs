namespace Cairnfall.Sim;

/// <summary>Stands still for a random number of seconds, or until the danger reaches the acceptable value.</summary>
public sealed class StandLeaf(
    Fixed minDuration, Fixed maxDuration, NodeParameter<Fixed> dangerFactor, NodeParameter<Fixed> acceptableDangerValue)
    : TreeLeaf<BTContext>
{
    /// <summary>The agent's LeafNumber holds the end time.</summary>
    public override void OnEnter(in TreeUpdate tree, in BTContext mind)
    {
        tree.Agent.LeafNumber = tree.Frame.BehaviourTime + mind.Bot.rng.NextFixed(minDuration, maxDuration);
        if (tree.Frame.TryGet<NavPathfinder>(tree.Entity, out var pathfinder))
            pathfinder.Value.Stop(tree.Frame, tree.Entity);
        AI.SetMovementDirection(tree.Frame, tree.Entity, FixedVec2.Zero);
    }

    public override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind) =>
        dangerFactor.Of(tree) < acceptableDangerValue.Of(tree) && tree.Frame.BehaviourTime < tree.Agent.LeafNumber
            ? TreeStatus.Running
            : TreeStatus.Success;
}
