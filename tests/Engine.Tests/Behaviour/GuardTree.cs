/*
 * Builds a small behaviour tree from leaves, a condition and services that write to a diary, so
 * that what a guard did can be read back. LookAround copies the Guard component into the two
 * blackboard keys, IsAny opens or closes a branch by them, and the leaves Duck, Wait and Press do
 * the acting. The leaves keep no state per guard: Press and Wait store a number in the agent's
 * LeafNumber in OnEnter and read it back in OnUpdate.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>A guard with a bow hides from danger, shoots at what it sees, and otherwise stands.</summary>
public sealed class GuardTree : BehaviourTree<Night>
{
    public static readonly BlackboardKey<bool> Danger = new("Danger");
    public static readonly BlackboardKey<int> Enemies = new("Enemies");

    /// <summary>
    /// The order of the branches is their priority: Hide before Fight before standing.
    /// LowerPriority lets Danger break into the branches after Hide, while Both also lets Fight be
    /// ended by its own condition.
    /// </summary>
    public GuardTree() : base(
        Selector("Guard",
            Sequence("Hide", new Duck(), new Wait(Fixed.One))
                .When(new IsAny(Danger), TreeAbort.LowerPriority),
            Sequence("Fight", new Press("draw"), new Press("shoot"))
                .When(new IsAny(Enemies), TreeAbort.Both),
            new Wait(60)
                .With(new Note("listens"), every: Fixed.Half))
        .With(new LookAround(), every: 0)) { }
}

public struct Guard : IComponent
{
    public FrameBool seesDanger;
    public int seesEnemies;

    /// <summary>Updates the blackboard without triggering conditions.</summary>
    public FrameBool isSilent;
    public Mishap mishap;

    /// <summary>A second tree of the same guard.</summary>
    public BehaviourTreeAgent otherTree;
    public Blackboard otherBlackboard;
}

internal sealed class IsAny(BlackboardKey key) : TreeDecorator<Night>
{
    public override IEnumerable<BlackboardKey?> Watched => [key];

    /// <summary>
    /// GetNumber lets one condition serve both the bool key and the int key; a count of zero closes
    /// the branch.
    /// </summary>
    public override bool Allows(in TreeUpdate tree, in Night night) => tree.Blackboard.GetNumber(tree.Frame, key) > 0;
}

internal sealed class LookAround : TreeService<Night>
{
    public override void OnUpdate(in TreeUpdate tree, in Night night)
    {
        ref var guard = ref tree.Frame.Get<Guard>(tree.Entity);
        tree.Set(GuardTree.Danger, guard.seesDanger);
        tree.Set(GuardTree.Enemies, guard.seesEnemies);
        if (guard.isSilent)
            return;
        // Both values are set before the first Trigger, so what it sets off finds no old Enemies
        // beside a new Danger.
        tree.Trigger(GuardTree.Danger);
        tree.Trigger(GuardTree.Enemies);
    }
}

internal sealed class Note(string line) : TreeService<Night>
{
    public override void OnUpdate(in TreeUpdate tree, in Night night) => night.Diary?.Add(line);
}

/// <summary>Holds a button from one tick to the next.</summary>
internal sealed class Press(string button) : TreeLeaf<Night>
{
    public override void OnEnter(in TreeUpdate tree, in Night night) => tree.Agent.LeafNumber = tree.Frame.Number;

    public override TreeStatus OnUpdate(in TreeUpdate tree, in Night night)
    {
        var mishap = tree.Frame.Get<Guard>(tree.Entity).mishap;
        if (mishap == Mishap.Falls)
            throw new InvalidOperationException("fell off the wall");
        if (mishap == Mishap.Dies)
            tree.Frame.Destroy(tree.Entity);
        // True only in the tick of OnEnter: a button pressed in tick 7 is Running in tick 7 and
        // Success at the next update.
        var isNew = tree.Agent.LeafNumber == tree.Frame.Number;
        if (isNew)
            night.Diary?.Add($"+{button}");
        return isNew ? TreeStatus.Running : TreeStatus.Success;
    }

    public override void OnExit(in TreeUpdate tree, in Night night) => night.Diary?.Add($"-{button}");
}

/// <summary>Fails with more than one enemy, an entry that no condition watches.</summary>
internal sealed class Duck : TreeLeaf<Night>
{
    public override TreeStatus OnUpdate(in TreeUpdate tree, in Night night)
    {
        night.Diary?.Add("ducks");
        // With Danger set and two enemies the Hide sequence fails before its Wait, and the
        // selector can go on to Fight.
        return tree.Get(GuardTree.Enemies) > 1 ? TreeStatus.Failure : TreeStatus.Success;
    }
}

internal sealed class Wait(Fixed seconds) : TreeLeaf<Night>
{
    public override void OnEnter(in TreeUpdate tree, in Night night)
    {
        night.Diary?.Add("rests");
        tree.Agent.LeafNumber = tree.Frame.BehaviourTime + seconds;
    }

    /// <summary>
    /// A wait of 1 entered at time 10 is Running below 11 and succeeds at exactly 11.
    /// </summary>
    public override TreeStatus OnUpdate(in TreeUpdate tree, in Night night) =>
        tree.Frame.BehaviourTime < tree.Agent.LeafNumber ? TreeStatus.Running : TreeStatus.Success;
}
