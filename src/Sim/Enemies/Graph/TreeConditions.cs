using static Cairnfall.Sim.BlackboardComparison;

namespace Cairnfall.Sim;

// Decorators that any bot tree can use, and the leaf that does nothing.

public class BTAdvancedBlackboardCompare(
    NodeParameter<Fixed> variableA, NodeParameter<Fixed> variableB = default, BlackboardComparison comparison = MoreThanOrEqualTo)
    : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [variableA.Key, variableB.Key];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) => comparison.Holds(variableA.Of(tree), variableB.Of(tree));
}

/// <summary>Booleans compare as 0 or 1.</summary>
public sealed class BTBlackboardConfigCompare(
    BlackboardKey blackboardKeyA, AISetting<Fixed> configKeyB, BlackboardComparison comparison = MoreThanOrEqualTo)
    : BTAdvancedBlackboardCompare(blackboardKeyA.AsNumber, configKeyB, comparison);

/// <summary>Passes when the entity exists and is alive.</summary>
public sealed class EntityExistDecorator(BlackboardKey<EntityHandle> blackboardKeyA) : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [blackboardKeyA];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) =>
        tree.Get(blackboardKeyA) is { IsValid: true } entity && tree.Frame.HasNot<DeadObject>(entity);
}

public sealed class NopLeaf : TreeLeaf<BTContext>
{
    public override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind) => TreeStatus.Success;
}
