namespace Cairnfall.Sim;

public enum SkillTargetingRequestState { Waiting = 0, InProgress = 1, Done = 2 }

/// A request for a target or a place. The caller adds it to an entity of its own, reads the result when the state is Done, and removes
/// it. An entity holds one request of each type; death removes them. A request added after the physics step is answered in the next
/// tick.
public interface ITargetingSystemRequest : IAsksPhysics
{
    SkillTargetingRequestState RequestState { get; }
}

/// The result of auto-aim: the target and the direction of an attack.
public interface IVisibileEnemyInRangeOrClosest
{
    /// The vector to the target, as a share of the range. Null when no candidate is visible; the player's aim when there is no
    /// candidate.
    FixedVec3? ResultPosition { get; }
    EntityHandle ResultTarget { get; }

    /// Zero for auto-aim.
    FixedVec2 AimDirection { get; }
}

public readonly record struct FullTargetInfo(EntityHandle target, FixedVec3 dir);
