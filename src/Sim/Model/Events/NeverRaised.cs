/*
 * Declares event types that hold an id with NeverRaised set and have no body, so no payload or key
 * of their own. Their numbers lie in gaps between those of live events: 25 sits between
 * EventExplosiveObjectTriggered (24) and EventGuidanceEnviroTriggered (26), and 93 between 92 and
 * 94. A new event must not take one of these numbers while its class stands here.
 */
namespace Cairnfall.Sim;

// Reserved event ids; no rule raises these.

[EventId(0, NeverRaised = true)]
public sealed class EventElectricElementalHit : EventDispatchable;

[EventId(8, NeverRaised = true)]
public sealed class EventAOECreated : EventDispatchable;

[EventId(9, NeverRaised = true)]
public sealed class EventAOEDestroyed : EventDispatchable;

[EventId(16, NeverRaised = true)]
public sealed class EventStartPickingUp : EventDispatchable;

[EventId(17, NeverRaised = true)]
public sealed class EventStopPickingUp : EventDispatchable;

[EventId(18, NeverRaised = true)]
public sealed class EventPickedUp : EventDispatchable;

[EventId(25, NeverRaised = true)]
public sealed class EventExplosiveObjectExplode : EventDispatchable;

[EventId(49, NeverRaised = true)]
public sealed class EventCountingToTeleportStarted : EventDispatchable;

[EventId(52, NeverRaised = true)]
public sealed class EventEmojiSent : EventDispatchable;

[EventId(63, NeverRaised = true)]
public sealed class EventMovingObjectTeleport : EventDispatchable;

[EventId(81, NeverRaised = true)]
public sealed class EventNpcKilled : EventDispatchable;

[EventId(87, NeverRaised = true)]
public sealed class EventHeroLinkConnectionActivate : EventDispatchable;

[EventId(88, NeverRaised = true)]
public sealed class EventHeroLinkConnectionDeactivate : EventDispatchable;

[EventId(93, NeverRaised = true)]
public sealed class EventEnemyExploded : EventDispatchable;

/// <summary>
/// Derives from SimEvent directly, unlike its neighbours, so code that goes through the reserved
/// events cannot treat them all as EventDispatchable.
/// </summary>
[EventId(98, NeverRaised = true)]
public sealed class EventExplodeLikeBarrelsActive : SimEvent;

[EventId(99, NeverRaised = true)]
public sealed class EventExplodedCorpse : EventDispatchable;

[EventId(103, NeverRaised = true)]
public sealed class EventHeroLink : EventDispatchable;

[EventId(107, NeverRaised = true)]
public sealed class EventStagger : EventDispatchable;
