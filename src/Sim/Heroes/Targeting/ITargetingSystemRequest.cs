namespace Cairnfall.Sim;

public enum SkillTargetingRequestState { Waiting = 0, InProgress = 1, Done = 2 }

/// <summary>
/// A request for a target or a place. The caller adds it to an entity of its own, reads the result when the state is Done, and removes
/// it. An entity holds one request of each type; death removes them. A request added after the physics step is answered in the next
/// tick.
/// </summary>
public interface ITargetingSystemRequest : IAsksPhysics
{
    SkillTargetingRequestState RequestState { get; }
}

/// <summary>The result of auto-aim: the target and the direction of an attack.</summary>
public interface IVisibileEnemyInRangeOrClosest
{
    /// <summary>The vector to the target, as a share of the range. Null when no candidate is visible; the aim when there is none.</summary>
    FixedVec3? ResultPosition { get; }
    EntityHandle ResultTarget { get; }

    /// <summary>Zero for auto-aim.</summary>
    FixedVec2 AimDirection { get; }
}

public readonly record struct FullTargetInfo(EntityHandle target, FixedVec3 dir);
