using System.Numerics;

namespace Cairnfall.Engine;

/// <summary>An in-process IExchange, for solo matches and for several games side by side.</summary>
public sealed class Exchange(int players = 1) : IExchange
{
    /// <summary>The number of ticks whose turns are kept. No game is further ahead of another one.</summary>
    private const int Kept = 4 * Prediction.Longest;

    private struct Entry
    {
        public int Tick;

        /// <summary>One bit for every player.</summary>
        public int Arrived;
        public PlayerTurns Turns;
        public int HashedTick;
        public ulong Hash;
    }

    private readonly Entry[] entries = new Entry[Kept];
    private byte[]? config;
    private int newestHashed;
    private int? printed;

    public bool IsShared { get; init; }
    public bool IsOpen { get; private set; } = true;
    public string? RoomName { get; init; }
    public int NewestTick => 0;
    public TimeSpan? Clock => null;

    /// <summary>The simulated latency of every player's turns, in ticks. It may change while a match runs.</summary>
    public int Delay
    {
        get;
        set => field = value is >= 0 and < Prediction.Longest ? value : throw new ArgumentOutOfRangeException(nameof(value));
    }

    public void Close() => IsOpen = false;

    public byte[] Agree(byte[] config) => this.config ??= config;

    public void Send(int tick, int player, in PlayerTurn turn)
    {
        ref var entry = ref entries[tick % Kept];
        if (entry.Tick != tick)
        {
            entry.Tick = tick;
            entry.Arrived = 0;
        }
        entry.Turns[player] = turn;
        entry.Arrived |= 1 << player;
    }

    public void Flush() { }

    public bool TryReceive(int tick, int now, out PlayerTurns turns)
    {
        ref var entry = ref entries[tick % Kept];
        turns = entry.Turns;
        return IsOpen && entry.Tick == tick && BitOperations.PopCount((uint)entry.Arrived) == players && tick + Delay <= now;
    }

    /// <summary>On a mismatch, all games dump the first tick that none of them has played yet.</summary>
    public bool Compare(int tick, ulong hash)
    {
        newestHashed = int.Max(newestHashed, tick);
        ref var entry = ref entries[tick % Kept];
        if (entry.HashedTick != tick)
        {
            entry.HashedTick = tick;
            entry.Hash = hash;
        }
        else if (entry.Hash != hash)
            printed ??= newestHashed + 1;
        return tick == printed;
    }
}
