namespace Cairnfall.Rooms;

/// <summary>Compares the hashes that the clients report for their verified ticks.</summary>
internal sealed class HashCheck
{
    /// <summary>In ticks. A client that is further behind is compared again once it has caught up.</summary>
    private const int Kept = 256;

    private readonly (int Tick, ulong Hash)[] first = new (int, ulong)[Kept];
    private bool hasDiffered, hasNamedTick;

    public void Report(int tick, ulong hash)
    {
        ref var known = ref first[tick % Kept];
        if (tick > known.Tick)
            known = (tick, hash);
        else if (tick == known.Tick && hash != known.Hash)
            hasDiffered = true;
    }

    /// <summary>True once in a match, for the first tick confirmed after a difference: no client has played that one yet.</summary>
    public bool TakeDump()
    {
        var isDue = hasDiffered && !hasNamedTick;
        hasNamedTick = hasDiffered;
        return isDue;
    }
}
