namespace Cairnfall.Sim;

// Decorators that ask about a bot's hero and its situation.

public sealed class CanPerformDash : TreeDecorator<BTContext>
{
    public override bool Allows(in TreeUpdate tree, in BTContext mind) =>
        tree.Frame.TryGet<DashAbility>(mind.Hero.dashAbilityRef, out var dash) && dash.Value.CanPerformDash(tree.Frame);
}

public sealed class CanUseSpell : TreeDecorator<BTContext>
{
    public override bool Allows(in TreeUpdate tree, in BTContext mind) =>
        tree.Frame.TryGet<SpellScroll>(mind.Hero.spellScrollRef, out var scroll) && scroll.Value.IsCooldownCompleted(tree.Frame);
}

/// <summary>The threshold is a share of the maximum health, 0 to 1.</summary>
public sealed class HasHeroLowHealthLevel(NodeParameter<Fixed> lowHealthNormalizedValue) : TreeDecorator<BTContext>
{
    public override bool Allows(in TreeUpdate tree, in BTContext mind) =>
        tree.Frame.TryGet<LivingObject>(tree.Entity, out var living)
        && (living.Value.MaxHealth == 0 ? 0 : living.Value.CurrentHealth / living.Value.MaxHealth) < lowHealthNormalizedValue.Of(tree);
}

/// <summary>Passes when the blackboard entry names any entity. TeamLeaderSensorService stores a fallen hero too.</summary>
public sealed class IsAnyTeammateAlive(BlackboardKey<EntityHandle> teamLeaderRef) : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [teamLeaderRef];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) => tree.Get(teamLeaderRef).IsValid;
}

/// <summary>Passes while a capture room is being fought for.</summary>
public sealed class IsCaptureObjectiveArea : TreeDecorator<BTContext>
{
    public static bool Holds(Frame frame) =>
        frame.JexResolveDictionary(frame.Global.lockedAreas).TryFind(frame.Global.activeLockedArea, out var area)
        && area.Value.lockedAreaType == LockedAreaType.CaptureObjective;

    public override bool Allows(in TreeUpdate tree, in BTContext mind) => Holds(tree.Frame);
}

public sealed class IsSkillInputUnused : TreeDecorator<BTContext>
{
    public override bool Allows(in TreeUpdate tree, in BTContext mind)
    {
        ref var input = ref mind.Bot.botInput;
        return !input.IsAttackingActive && !input.previousAttackPressed && !input.attackDragged;
    }
}

/// <summary>The distance is measured along the map's forward axis. A leader that is as far behind passes too.</summary>
public sealed class IsTeamLeaderFarAhead(BlackboardKey<EntityHandle> teamLeaderRef, NodeParameter<Fixed> maxDistance)
    : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [teamLeaderRef];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) =>
        tree.Frame.TryGet<SimTransform>(tree.Get(teamLeaderRef), out var leader)
        && Fixed.Abs(leader.Value.Position.Z - mind.Position.Z) > maxDistance.Of(tree);
}

public sealed class NoEnemiesNearby(BlackboardKey<int> enemiesCountRef) : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [enemiesCountRef];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) => tree.Get(enemiesCountRef) <= 0;
}

public sealed class ThereAreEnemiesNearby(BlackboardKey<int> enemiesCountRef) : TreeDecorator<BTContext>
{
    public override IEnumerable<BlackboardKey?> Watched => [enemiesCountRef];

    public override bool Allows(in TreeUpdate tree, in BTContext mind) => tree.Get(enemiesCountRef) > 0;
}

/// <summary>Passes while the heroes are locked in a room, or with false while they are on the road.</summary>
public sealed class IsInLockedArea(bool expected = true) : TreeDecorator<BTContext>
{
    public override bool Allows(in TreeUpdate tree, in BTContext mind) =>
        BotVisionSensorComponent.ThereIsActiveLockedArea(tree.Frame) == expected;
}

/// <summary>Passes when the leader is nearer than the distance and walks toward the bot. Heroes cannot pass through each other.</summary>
public sealed class IsInTeamLeadersWay(BlackboardKey<EntityHandle> teamLeaderRef, NodeParameter<Fixed> distance) : TreeDecorator<BTContext>
{
    private const int WidestAngle = 50;

    public override bool Allows(in TreeUpdate tree, in BTContext mind)
    {
        var leader = tree.Get(teamLeaderRef);
        if (!tree.Frame.TryGet<MovingObject>(leader, out var mover) || !mover.Value.standardMovement.isMoving)
            return false;
        var way = (mind.Position - tree.Frame.Get<SimTransform>(leader).Position).XZ;
        return way.Length < distance.Of(tree) && FixedVec2.Angle(mover.Value.standardMovement.inputMovementVector, way) < WidestAngle;
    }
}

/// <summary>Passes while the bot has a path. Without one the obstacle sensor keeps its last answer even for a crate that is gone.</summary>
public sealed class IsOnItsWay : TreeDecorator<BTContext>
{
    public override bool Allows(in TreeUpdate tree, in BTContext mind) =>
        tree.Frame.TryGet<NavPathfinder>(tree.Entity, out var pathfinder) && pathfinder.Value.IsActive;
}
