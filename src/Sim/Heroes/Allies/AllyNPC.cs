namespace Cairnfall.Sim;

/// <summary>Marks a creature of an enemy kind that fights for a hero. Its death removes the component.</summary>
public partial struct AllyNPC : IComponent
{
    /// <summary>The hero.</summary>
    public EntityHandle owner;

    /// <summary>Seconds in which its whole health drains away; 0 means that it never does.</summary>
    public Fixed aliveDuration;

    /// <summary>An ally that is farther away from its hero than this teleports back. In units.</summary>
    public Fixed maxRangeFromOwner;
    public Timer teleportTimer;
    public FrameBool isTeleporting;

    /// <summary>Its health drains even when the hero holds the perk NeverEndingLife.</summary>
    public FrameBool loseHpDuringLifetime;
    public FrameBool countToSpawnCap;

    /// <summary>Tells the ally's graph whom to follow.</summary>
    public readonly void FillBlackboard(Frame frame, EntityHandle entity) =>
        BlackboardUtils.SetAllyNpcOwner(frame, entity, owner);
}
