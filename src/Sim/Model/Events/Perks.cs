namespace Cairnfall.Sim;

// Each of these events carries the hero, unless the comment above it names another entity.

[EventId(89, Synced = true)]
public sealed class EventPerkActivated : EventDispatchable
{
    public HeroPerkId heroPerkId;
}

[EventId(90, Synced = true)]
public sealed class EventPerkActivationSkipped : EventDispatchable;

/// <summary>Carries the hero whose time to choose was over.</summary>
[EventId(91, Synced = true)]
public sealed class EventPerkAutoPick : EventDispatchable
{
    public HeroPerkId heroPerkId;
}

/// <summary>Carries the hero whose perk has just done something.</summary>
[EventId(92)]
public sealed class EventPerkEffectEvent : EventDispatchable
{
    public HeroPerkId heroPerkId;

    public override EventKey? Key => new(objectRef, (int)heroPerkId);
}

/// <summary>Carries the hero who may choose.</summary>
[EventId(100, Synced = true)]
public sealed class EventPerkRandomizerTriggered : EventDispatchable
{
    /// <summary>Valid while the choice is open.</summary>
    public FrameListPtr<HeroPerkId> perkChoice;

    public List<HeroPerkId> GetParameters(Frame frame)
    {
        var perks = new List<HeroPerkId>();
        foreach (var perk in frame.JexResolveList(perkChoice))
            perks.Add(perk);
        return perks;
    }
}

/// <summary>Carries a hero who waits at the altar; each of them gets an event.</summary>
[EventId(101, Synced = true)]
public sealed class EventNotAllHeroesInPerkRoom : EventDispatchable;

/// <summary>Carries the ally whose corpse explodes.</summary>
[EventId(86)]
public sealed class EventCorpseExploded : EventDispatchable;

/// <summary>Carries the hero who struck back.</summary>
[EventId(94)]
public sealed class EventDamageReturned : EventDispatchable
{
    public FixedVec3 enemyPosition;
}

[EventId(95)]
public sealed class EventUpdateStackingShield : EventDispatchable
{
    public FrameBool added;
    public Fixed damageReduction;

    public override EventKey? Key => null;
}

[EventId(96)]
public sealed class EventBrakeShieldStack : EventDispatchable;

[EventId(97)]
public sealed class EventWaveAfterDamage : EventDispatchable;

/// <summary>Carries no entity.</summary>
[EventId(102)]
public sealed class EventTimedGameplayActivate : EventDispatchable
{
    /// <summary>In seconds.</summary>
    public Fixed timeToCount;
}
