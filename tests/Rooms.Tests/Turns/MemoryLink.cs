namespace Cairnfall.Rooms.Tests;

/// <summary>
/// A client's line to a MemoryRoom, with seeded delay and loss. A lost reliable message comes a round trip later and holds up the next.
/// </summary>
internal sealed class MemoryLink(MemoryRoom room, int player, int seed) : IPluginLink
{
    /// <summary>What IP, UDP and the room service add to a message, rounded up.</summary>
    private const int HeaderBytes = 36;

    private readonly Random luck = new(seed);

    public event Action<ReadOnlySpan<byte>>? MessageReceived;

    public int Player => player;
    public bool IsInRoom { get; set; } = true;
    public string? RoomName => "memory";
    public TimeSpan RoundTrip { get; set; }
    public TimeSpan Jitter { get; set; }
    public double Loss { get; set; }
    public string? DropReason { get; set; }

    /// <summary>The time between this client's drawn frames.</summary>
    public TimeSpan FrameTime { get; set; } = TimeSpan.FromSeconds(1) / 60;
    public TimeSpan NextFrame { get; set; }

    public Way Up { get; } = new();
    public Way Down { get; } = new();

    public void Send(ReadOnlySpan<byte> message, Delivery delivery) => Post(Up, message, delivery);

    public void Post(Way way, ReadOnlySpan<byte> message, Delivery delivery)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.InRange(message.Length, 1, delivery == Delivery.Reliable ? Limits.ReliableMessage : Limits.UnreliableMessage);
        way.Bytes += message.Length + HeaderBytes;
        way.Samples.Add(message.ToArray());
        var due = room.Now + RoundTrip / 2 + Jitter * (2 * luck.NextDouble() - 1);
        if (delivery == Delivery.Reliable)
        {
            while (luck.NextDouble() < double.Min(Loss, 0.9))
                due += RoundTrip * 1.5;
            due = way.LastReliable = due > way.LastReliable ? due : way.LastReliable;
        }
        if (delivery == Delivery.Reliable || luck.NextDouble() >= Loss)
            way.Underway.Enqueue(way.Samples[^1], (due, way.Samples.Count));
        way.Garbage += GC.GetAllocatedBytesForCurrentThread() - before;
    }

    public void Service()
    {
        while (IsInRoom && Down.Take(room.Now) is { } message)
            Receive(message);
    }

    public void Receive(ReadOnlySpan<byte> message) => MessageReceived?.Invoke(message);

    internal sealed class Way
    {
        public PriorityQueue<byte[], (TimeSpan Due, int Order)> Underway { get; } = new();

        /// <summary>Every message that was sent this way.</summary>
        public List<byte[]> Samples { get; } = [];
        public TimeSpan LastReliable { get; set; }
        public long Bytes { get; set; }

        /// <summary>The bytes that the link itself has allocated.</summary>
        public long Garbage { get; set; }

        public byte[]? Take(TimeSpan now) => Underway.TryPeek(out _, out var at) && at.Due <= now ? Underway.Dequeue() : null;
    }
}
