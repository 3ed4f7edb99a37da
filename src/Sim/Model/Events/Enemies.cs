/*
 * Reports what an enemy does from its set-up through aiming, warning and attack to its return to
 * the pool. The enemy itself is in the inherited objectRef, so most classes add no field and their
 * type is the whole message. They also inherit a key made of that entity alone; the two that
 * override Key do so because one enemy can raise them with differing content.
 */
namespace Cairnfall.Sim;

// Each of these events carries the enemy.

[EventId(79)]
public sealed class EventNpcInitialized : EventDispatchable;

/// <summary>The enemy begins the first attack since it spawned.</summary>
[EventId(69)]
public sealed class EventNpcFirstOffence : EventDispatchable;

[EventId(70)]
public sealed class EventNpcStartAiming : EventDispatchable
{
    /// <summary>In seconds.</summary>
    public Fixed time;
    public EntityHandle target;
}

/// <summary>
/// Names the target for an aim, without the aiming time that EventNpcStartAiming carries.
/// </summary>
[EventId(71)]
public sealed class EventNpcUpdateAimTarget : EventDispatchable
{
    public EntityHandle target;

    /// <summary>
    /// Replaces the inherited key with none, so updates for one enemy are not given a common key.
    /// </summary>
    public override EventKey? Key => null;
}

[EventId(72)]
public sealed class EventNpcAttackWarning : EventDispatchable
{
    /// <summary>Seconds of the warning.</summary>
    public Fixed time;

    /// <summary>
    /// The duration is part of the key: warnings of 0.5 and 1 second from one enemy hash different
    /// values, while two of equal length share a key.
    /// </summary>
    public override EventKey? Key => new(objectRef, FrameEvents.HashOf(time));
}

[EventId(73)]
public sealed class EventNpcPrepareAttack : EventDispatchable;

[EventId(74)]
public sealed class EventNpcPerformedAttack : EventDispatchable;

[EventId(75)]
public sealed class EventNpcAttackInterrupted : EventDispatchable;

[EventId(76)]
public sealed class EventNpcFinishedAttack : EventDispatchable;

[EventId(77)]
public sealed class EventNpcPrepareRotation : EventDispatchable;

[EventId(78)]
public sealed class EventNpcFinishRotation : EventDispatchable;

[EventId(80)]
public sealed class EventNpcPrepareTeleport : EventDispatchable;

[EventId(83)]
public sealed class EventShamanSkeletonSpawning : EventDispatchable;

[EventId(68)]
public sealed class EventKamikazeExplode : EventDispatchable;

[EventId(65, Synced = true)]
public sealed class EventBossAwake : EventDispatchable;

[EventId(82)]
public sealed class EventNpcBossWakeUp : EventDispatchable;

[EventId(66)]
public sealed class EventFrogBossJump : EventDispatchable
{
    /// <summary>Seconds in the air.</summary>
    public Fixed duration;
}

[EventId(67)]
public sealed class EventTrollSecondMeleeWarning : EventDispatchable;

/// <summary>The enemy was moved to its parking place in the pool.</summary>
[EventId(20)]
public sealed class EventEntityBackToPool : EventDispatchable;

/// <summary>
/// Counterpart of EventEntityBackToPool, for an entity that comes into use again.
/// </summary>
[EventId(21)]
public sealed class EventEntityTakenFromPool : EventDispatchable;
