namespace Cairnfall.Rooms;

/// Compares the hashes that the clients report for their verified ticks.
internal sealed class HashCheck
{
    /// In ticks. A client that is further behind is compared again once it has caught up.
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

    /// True once in a match, for the first tick confirmed after a difference: no client has played that one yet.
    public bool TakeDump()
    {
        var isDue = hasDiffered && !hasNamedTick;
        hasNamedTick = hasDiffered;
        return isDue;
    }
}
