using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>When its branch begins, the bot stops avoiding others and being avoided by them.</summary>
public sealed class DisableNavMeshAvoidanceObstacle : TreeService<BTContext>
{
    public override void OnEnter(in TreeUpdate tree, in BTContext mind)
    {
        if (tree.Frame.TryGet<NavAvoidanceAgent>(tree.Entity, out var agent))
            agent.Value.Mask = 0;
    }
}
