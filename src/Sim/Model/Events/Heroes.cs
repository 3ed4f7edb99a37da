namespace Cairnfall.Sim;

// The comment above an event says which entity the event carries, unless its name does.

[EventId(45, Synced = true)]
public sealed class EventHeroSpawned : EventDispatchable;

[EventId(46, Synced = true)]
public sealed class EventHeroKilled : EventDispatchable;

[EventId(47, Synced = true)]
public sealed class EventHeroRespawned : EventDispatchable;

/// A perk will bring the hero back.
[EventId(109)]
public sealed class EventHeroResurrection : EventDispatchable;

/// The progress of a respawn point has changed.
[EventId(108)]
public sealed class EventLivingObjectRespawning : SimEvent
{
    /// From 0 to 1.
    public Fixed progress;
}

/// A hero has entered the radius of a respawn point.
[EventId(110)]
public sealed class EventHeroesEnteredRespawnRadius : SimEvent;

[EventId(111)]
public sealed class EventHeroesLeftRespawnRadius : SimEvent;

[EventId(50)]
public sealed class EventHeroForcedTeleport : EventDispatchable
{
    public FixedVec3 from;
    public FixedVec3 to;
}

/// All heroes arrived in time.
[EventId(51)]
public sealed class EventForcedTeleportProcessCanceled : SimEvent;

/// Carries any moving character, hero or not.
[EventId(62)]
public sealed class EventMovingObjectBeginTeleport : EventDispatchable
{
    public FixedVec3 pos;
    public FixedVec3 targetPos;
}

[EventId(64)]
public sealed class EventMovingObjectFinishTeleport : EventDispatchable
{
    /// Seconds for which the arrival may be shown.
    public Fixed delay;
}

/// Carries the ally that teleports back to its hero.
[EventId(44)]
public sealed class EventAllyNpcBeginTeleport : EventDispatchable
{
    public Fixed delay;
}

[EventId(48, Synced = true)]
public sealed class EventEmojiSelected : EventDispatchable
{
    public EmojiId emojiId;
}
