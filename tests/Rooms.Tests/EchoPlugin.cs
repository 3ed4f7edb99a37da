using System.Collections.Concurrent;

namespace Cairnfall.Rooms.Tests;

/// <summary>A plugin that writes down who comes and goes, and sends every message back to its sender.</summary>
internal sealed class EchoPlugin(IPluginRoom room) : IRoomPlugin
{
    /// <summary>The first byte of a message chooses the way back.</summary>
    public const byte Echo = 0, EchoUnreliable = 1;

    private readonly ConcurrentQueue<Action<IPluginRoom>> errands = [];
    private long ticks;

    public ConcurrentQueue<string> Heard { get; } = [];
    public TimeSpan Now => TimeSpan.FromTicks(Interlocked.Read(ref ticks));

    /// <summary>Runs in the plugin's next update, on the server's thread.</summary>
    public void Do(Action<IPluginRoom> errand) => errands.Enqueue(errand);

    public void OnEntered(int player) => Heard.Enqueue($"entered {player}");

    public void OnLeft(int player) => Heard.Enqueue($"left {player}");

    public void OnMessage(int player, ReadOnlySpan<byte> message)
    {
        var isUnreliable = message is [EchoUnreliable, ..] and { Length: <= Limits.UnreliableMessage };
        room.Send(player, message, isUnreliable ? Delivery.Unreliable : Delivery.Reliable);
    }

    public void Update(TimeSpan now)
    {
        Interlocked.Exchange(ref ticks, now.Ticks);
        if (errands.TryDequeue(out var errand))
            errand(room);
    }
}
