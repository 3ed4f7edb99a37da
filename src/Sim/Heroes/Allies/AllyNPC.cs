namespace Cairnfall.Sim;

/// Marks a creature of an enemy kind that fights for a hero. Its death removes the component.
public partial struct AllyNPC : IComponent
{
    /// The hero.
    public EntityHandle owner;

    /// Seconds in which its whole health drains away; 0 means that it never does.
    public Fixed aliveDuration;

    /// An ally that is farther away from its hero than this teleports back. In units.
    public Fixed maxRangeFromOwner;
    public Timer teleportTimer;
    public FrameBool isTeleporting;

    /// Its health drains even when the hero holds the perk NeverEndingLife.
    public FrameBool loseHpDuringLifetime;
    public FrameBool countToSpawnCap;

    /// Tells the ally's graph whom to follow.
    public readonly void FillBlackboard(Frame frame, EntityHandle entity) =>
        BlackboardUtils.SetAllyNpcOwner(frame, entity, owner);
}
