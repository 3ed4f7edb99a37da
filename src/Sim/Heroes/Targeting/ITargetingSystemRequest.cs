namespace Cairnfall.Sim;

public enum SkillTargetingRequestState { Waiting = 0, InProgress = 1, Done = 2 }

/// A question about targets. Whoever asks puts it on an entity of his own, reads the answer when the state is Done, and
/// removes it. An entity holds one of each kind; a death takes them away.
public interface ITargetingSystemRequest
{
    SkillTargetingRequestState RequestState { get; }

    /// Files what it wants to know from physics.
    void PrePhysicsUpdate(Frame frame, EntityHandle entity);

    /// Reads what physics has answered.
    void PostPhysicsUpdate(Frame frame, EntityHandle entity);
}

/// Whom an attack should hit, and in which direction.
public interface IVisibileEnemyInRangeOrClosest
{
    /// The way there as a share of the range. None when nobody can be seen; with nobody near, the way the player aims.
    FixedVec3? ResultPosition { get; }
    EntityHandle ResultTarget { get; }

    /// Zero when the choice was left to the game.
    FixedVec2 AimDirection { get; }
}

public readonly record struct FullTargetInfo(EntityHandle target, FixedVec3 dir);
