using static Cairnfall.Sim.BlackboardComparison;
using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// <summary>The graph of every ally: it fights like an enemy, and walks with its hero while it has no prey.</summary>
public sealed class AllyFighter : Fighter
{
    /// <summary>Distances to the hero, in units. An ally coasts on for a step, and a golem that came nearer would hide the hero.</summary>
    private static readonly Fixed SetsOutAt = Fixed.Ratio(9, 2), StopsAt = 3;

    public AllyFighter()
    {
        var follow = Hunt.State("Follow");
        Hunt.GoTo(follow, !PreyLives, new EntityExistDecision(Owner), new DistanceToEntityDecision(Owner, SetsOutAt));
        follow.OnUpdate(new RejectCurrentPath(), new FollowPathfinding(Owner))
            .GoTo(Hunt, when: PreyLives)
            .GoTo(Hunt, when: new DistanceToEntityDecision(Owner, StopsAt, LessThan));
    }
}

public sealed class AllyMemory() : BlackboardLayout(Target, DistanceToTarget, CanAttack, IsAttacking, Owner);
