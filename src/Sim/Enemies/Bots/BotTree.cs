using static Cairnfall.Sim.BlackboardComparison;
using static Cairnfall.Sim.BotMemory;

namespace Cairnfall.Sim;

/// <summary>The building blocks of both bot trees. A name in quotes is a setting of the tree's AIConfig.</summary>
public abstract class BotTree(TreeNode<BTContext> top) : BehaviourTree<BTContext>(top)
{
    protected static AISetting<Fixed> Setting(string name) => new(name);
    protected static Fixed Tenths(int count) => Fixed.Ratio(count, 10);

    protected static TreeDecorator<BTContext> AtLeast(BlackboardKey key, string setting) =>
        new BTBlackboardConfigCompare(key, Setting(setting));

    protected static TreeDecorator<BTContext> Below(BlackboardKey key, string setting) =>
        new BTBlackboardConfigCompare(key, Setting(setting), LessThan);

    /// <summary>Passes when the entry is true, or a count above zero.</summary>
    protected static TreeDecorator<BTContext> Is(BlackboardKey key) => new BTAdvancedBlackboardCompare(key.AsNumber, default, MoreThan);

    protected static TreeDecorator<BTContext> Not(BlackboardKey key) => new BTAdvancedBlackboardCompare(key.AsNumber, default, EqualTo);

    /// <summary>A branch that interrupts the later ones of its selector as soon as all conditions hold, then runs to its end.</summary>
    protected static TreeNode<BTContext> Once(string name, TreeDecorator<BTContext>[] conditions, params TreeNode<BTContext>[] steps) =>
        Guard(Sequence(name, steps), TreeAbort.LowerPriority, conditions);

    /// <summary>Like Once, but the branch also ends as soon as a condition no longer holds.</summary>
    protected static TreeNode<BTContext> While(string name, TreeDecorator<BTContext>[] conditions, params TreeNode<BTContext>[] steps) =>
        Guard(Sequence(name, steps), TreeAbort.Both, conditions);

    /// <summary>Adds the sensors that both trees read.</summary>
    protected static TreeNode<BTContext> Sensing(TreeNode<BTContext> top) => top
        .With(new DangerSensorService(Setting("DangerVision"), Danger), 0)
        .With(new VisionSensorService(Setting("EnemyVision"), Seen), Tenths(2))
        .With(new ObstacleSensorService(Setting("ObstacleVision"), Blocked), Tenths(2))
        .With(new DestructibleSensorService(Setting("CrateVision"), HealthCrates, Crates, CrateDistance, Crate), Tenths(5));

    /// <summary>
    /// Some services write with Set, which does not test conditions again. So the abort rule belongs to an extra condition that always
    /// holds: it watches Danger, which is announced in every tick.
    /// </summary>
    protected static TreeNode<BTContext> Guard(TreeNode<BTContext> branch, TreeAbort abort, params TreeDecorator<BTContext>[] conditions) =>
        conditions.Aggregate(branch, (node, condition) => node.When(condition)).When(new BTAdvancedBlackboardCompare(Danger), abort);
}
