namespace Cairnfall.Sim;

/// <summary>Walks on along the map, to just beyond the next gate that is locked or an exit. Open entrances are passed on the way.</summary>
public sealed class RushLeaf(NodeParameter<Fixed> distanceToSuccess = default) : AiPathfindingLeaf(distanceToSuccess)
{
    protected override FixedVec3? TryFoundNewTargetPosition(in TreeUpdate tree, in BTContext mind)
    {
        FixedVec3? next = null;
        foreach (var (_, gate, transform) in tree.Frame.Each<Gate, SimTransform>())
        {
            var place = transform.Value.Position;
            var isGoal = gate.Value.locked || gate.Value.gateFunction == SimGateFunction.Exit;
            if (isGoal && IsGateAheadOfHero(place, mind.Position) && (next == null || place.Z < next.Value.Z))
                next = place;
        }
        return next + mind.BotConfig.rushTargetOffset;
    }

    private static bool IsGateAheadOfHero(FixedVec3 gate, FixedVec3 hero) => hero.Z < gate.Z;
}
