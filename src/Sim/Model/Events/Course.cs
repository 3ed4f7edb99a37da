/*
 * Announces steps in the course of a match, from the connected players to its end. The classes
 * derive straight from SimEvent, not from EventDispatchable, so they name no entity and a listener
 * learns everything from their fields.
 */
namespace Cairnfall.Sim;

[EventId(37)]
public sealed class EventAllPlayersConnected : SimEvent;

[EventId(34, Synced = true)]
public sealed class EventGameOver : SimEvent
{
    public FrameBool isWin;
}

[EventId(61, Synced = true)]
public sealed class EventDynamicMapReloaded : SimEvent
{
    /// <summary>A copy; its collections are valid until the next reload.</summary>
    public DynamicMapData dynamicMap;
}

[EventId(59, Synced = true)]
public sealed class EventLockedAreaStarted : SimEvent
{
    public int lockedAreaId;
}

/// <summary>
/// Its lockedAreaId is what links it to the EventLockedAreaStarted of the same area.
/// </summary>
[EventId(60, Synced = true)]
public sealed class EventLockedAreaFinished : SimEvent
{
    public int lockedAreaId;
}

[EventId(58, Synced = true)]
public sealed class EventWaveSpawned : SimEvent
{
    public int waveNumber;
}

[EventId(112)]
public sealed class EventPreSpawn : SimEvent
{
    public FixedVec3 position;

    /// <summary>Seconds until the enemy spawns.</summary>
    public Fixed delay;

    public NpcId npcId;
    public FrameBool isChampion;

    /// <summary>
    /// No enemy exists yet, so the key holds no entity and is told apart by place: two spawns
    /// announced at different positions get different keys unless their hashes collide.
    /// </summary>
    public override EventKey? Key => new(EntityHandle.None, FrameEvents.HashOf(position));
}

[EventId(39)]
public sealed class EventInitKillEnemies : SimEvent
{
    public NpcId npcId;
    public int amount;
}

[EventId(40, Synced = true)]
public sealed class EventEnemyKilled : SimEvent
{
    public int currentCount;
    public int maxAmount;
}

[EventId(38, Synced = true)]
public sealed class EventCapturing : SimEvent
{
    /// <summary>From 0 to 1.</summary>
    public Fixed fillValue;
    public int currentArea;
    public int occupiedCapturePointsCount;
}
