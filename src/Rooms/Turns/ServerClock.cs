namespace Cairnfall.Rooms;

/// <summary>
/// A client's estimate of the time in the match at which a message sent now will reach the server. The server measures the offset
/// between its clock at a message's arrival and the client's at its sending; the median of the last offsets hides single delays.
/// </summary>
internal sealed class ServerClock(TimeProvider time)
{
    /// <summary>Half a second of messages.</summary>
    private const int Samples = 15;

    private readonly long origin = time.GetTimestamp();
    private readonly int[] offsets = new int[Samples];
    private int count, next, median;

    /// <summary>The client's own time, since the exchange was made.</summary>
    public TimeSpan Local => time.GetElapsedTime(origin);

    public TimeSpan? Arrival => count == 0 ? null : Local + TimeSpan.FromMilliseconds(median);

    public void Add(int offset)
    {
        offsets[next] = offset;
        next = (next + 1) % Samples;
        count = int.Min(count + 1, Samples);
        Span<int> sorted = stackalloc int[count];
        offsets.AsSpan(0, count).CopyTo(sorted);
        sorted.Sort();
        median = sorted[count / 2];
    }
}
