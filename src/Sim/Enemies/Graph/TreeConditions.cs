using static Cairnfall.Sim.BlackboardComparison;

namespace Cairnfall.Sim;

// Conditions that any tree of a bot may set, and what it does when there is nothing to do.

public class BTAdvancedBlackboardCompare(
    NodeParameter<Fixed> variableA, NodeParameter<Fixed> variableB = default, BlackboardComparison comparison = MoreThanOrEqualTo)
    : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [variableA.Key, variableB.Key];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) => comparison.Holds(variableA.Of(tree), variableB.Of(tree));
}

/// Truths count as 0 or 1.
public sealed class BTBlackboardConfigCompare(
    BlackboardKey blackboardKeyA, AISetting<Fixed> configKeyB, BlackboardComparison comparison = MoreThanOrEqualTo)
    : BTAdvancedBlackboardCompare(blackboardKeyA.AsNumber, configKeyB, comparison);

/// And is not dead.
public sealed class EntityExistDecorator(BlackboardKey<EntityHandle> blackboardKeyA) : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [blackboardKeyA];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) =>
        tree.Get(blackboardKeyA) is { IsValid: true } entity && tree.Frame.HasNot<DeadObject>(entity);
}

/// The entry names nobody. The dead are still somebody.
public sealed class EntityNotExistDecorator(BlackboardKey<EntityHandle> blackboardKeyA) : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [blackboardKeyA];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) => !tree.Get(blackboardKeyA).IsValid;
}

/// Not in the first seconds of a match.
public sealed class SimTimeDecorator(Fixed minSimTime) : TreeDecorator<BTContext>
{
    public override bool Allows(in TreeUpdate tree, in BTContext mind) => tree.Frame.Global.simulationTime > minSimTime;
}

public sealed class NopLeaf : TreeLeaf<BTContext>
{
    public override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind) => TreeStatus.Success;
}
