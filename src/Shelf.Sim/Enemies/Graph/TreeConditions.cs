using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Passes when the blackboard entry names no entity. A dead entity still counts as existing.</summary>
public sealed class EntityNotExistDecorator(BlackboardKey<EntityHandle> blackboardKeyA) : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [blackboardKeyA];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) => !tree.Get(blackboardKeyA).IsValid;
}

/// <summary>Fails until the match clock has reached the given time.</summary>
public sealed class SimTimeDecorator(Fixed minSimTime) : TreeDecorator<BTContext>
{
    public override bool Allows(in TreeUpdate tree, in BTContext mind) => tree.Frame.Global.simulationTime > minSimTime;
}
