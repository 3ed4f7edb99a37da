using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// Passes when the blackboard entry names no entity. A dead entity still counts as existing.
public sealed class EntityNotExistDecorator(BlackboardKey<EntityHandle> blackboardKeyA) : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [blackboardKeyA];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) => !tree.Get(blackboardKeyA).IsValid;
}

/// Fails until the match clock has reached the given time.
public sealed class SimTimeDecorator(Fixed minSimTime) : TreeDecorator<BTContext>
{
    public override bool Allows(in TreeUpdate tree, in BTContext mind) => tree.Frame.Global.simulationTime > minSimTime;
}
