namespace Cairnfall.Sim;

// Each of these events carries the map object concerned.

[EventId(22)]
public sealed class EventDummyRewardedHit : EventDispatchable;

[EventId(23)]
public sealed class EventEnviroMechanicReceivedDamage : EventDispatchable;

[EventId(24)]
public sealed class EventExplosiveObjectTriggered : EventDispatchable
{
    /// <summary>Seconds until it bursts.</summary>
    public Fixed cooldown;
    public Fixed collisionRadius;
}

/// <summary>Carries the marker that the hero has passed.</summary>
[EventId(26, Synced = true)]
public sealed class EventGuidanceEnviroTriggered : EventDispatchable
{
    public EntityHandle heroRef;
}

[EventId(27)]
public sealed class EventLavaPreWarm : EventDispatchable
{
    public Fixed preWarmDuration;
}

[EventId(28)]
public sealed class EventLavaOn : EventDispatchable
{
    public Fixed onDuration;
}

[EventId(29)]
public sealed class EventLavaOff : EventDispatchable
{
    public Fixed cooldown;
}

[EventId(30)]
public sealed class EventSawTriggered : EventDispatchable;

/// <summary>A hero stepped on the spikes.</summary>
[EventId(31)]
public sealed class EventSpikesTriggered : EventDispatchable;

[EventId(32)]
public sealed class EventSpikesShow : EventDispatchable;

[EventId(33)]
public sealed class EventSpikesHide : EventDispatchable;

[EventId(41, Synced = true)]
public sealed class EventGateLocked : EventDispatchable;

[EventId(42, Synced = true)]
public sealed class EventGateUnlocked : EventDispatchable;

[EventId(43, Synced = true)]
public sealed class EventGateTraversedByHero : EventDispatchable
{
    public EntityHandle heroRef;
}

/// <summary>Carries the trigger.</summary>
[EventId(85)]
public sealed class EventHeroOverlappedTutorialTrigger : EventDispatchable
{
    public TutorialTriggerId tutorialTriggerId;
}

/// <summary>The collectible was claimed and flies to its picker.</summary>
[EventId(13)]
public sealed class EventCollected : EventDispatchable
{
    public EntityHandle pickerEntity;

    /// <summary>The picker's position.</summary>
    public FixedVec3 ownerPos;

    /// <summary>Seconds of the flight.</summary>
    public Fixed pickingDuration;
}

[EventId(14, Synced = true)]
public sealed class EventEquipmentOrbCollected : EventDispatchable
{
    /// <summary>The collectible's number in the match.</summary>
    public Fixed collectibleIndex;
}

[EventId(15, Synced = true)]
public sealed class EventCoinsCollected : EventDispatchable
{
    /// <summary>Coins picked in this match so far.</summary>
    public Fixed value;
}

/// <summary>Carries the entity that dropped a piece of equipment. The application decides its rarity.</summary>
[EventId(2)]
public sealed class EventDrawEquipmentDropRarity : EventDispatchable
{
    /// <summary>The collectible's number in the match.</summary>
    public Fixed collectibleIndex;

    public override EventKey? Key => null;
}
