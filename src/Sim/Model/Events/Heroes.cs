namespace Cairnfall.Sim;

// The comment above an event says which entity the event carries, unless its name does.

[EventId(45, Synced = true)]
public sealed class EventHeroSpawned : EventDispatchable;

[EventId(46, Synced = true)]
public sealed class EventHeroKilled : EventDispatchable;

[EventId(47, Synced = true)]
public sealed class EventHeroRespawned : EventDispatchable;

/// <summary>A perk will bring the hero back.</summary>
[EventId(109)]
public sealed class EventHeroResurrection : EventDispatchable;

/// <summary>The progress of a respawn point has changed.</summary>
[EventId(108)]
public sealed class EventLivingObjectRespawning : SimEvent
{
    /// <summary>From 0 to 1.</summary>
    public Fixed progress;
}

/// <summary>A hero has entered the radius of a respawn point.</summary>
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

/// <summary>All heroes arrived in time.</summary>
[EventId(51)]
public sealed class EventForcedTeleportProcessCanceled : SimEvent;

/// <summary>Carries any moving character, hero or not.</summary>
[EventId(62)]
public sealed class EventMovingObjectBeginTeleport : EventDispatchable
{
    public FixedVec3 pos;
    public FixedVec3 targetPos;
}

[EventId(64)]
public sealed class EventMovingObjectFinishTeleport : EventDispatchable
{
    /// <summary>Seconds for which the arrival may be shown.</summary>
    public Fixed delay;
}

/// <summary>Carries the ally that teleports back to its hero.</summary>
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
