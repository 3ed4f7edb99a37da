using System.Diagnostics.CodeAnalysis;
using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>
/// One client's exchange with the MatchServer of its room. Make it once the client is in the room; the master then calls Offer, and
/// everybody asks TryGetStart until the match can start.
/// </summary>
public sealed partial class RoomExchange : IExchange, IDisposable
{
    /// <summary>Without a new turn, a message still goes out this often: it acknowledges ticks and measures the clock.</summary>
    private static readonly TimeSpan idleInterval = TimeSpan.FromMilliseconds(50);

    private readonly IPluginLink link;
    private readonly int slots;
    private readonly ServerClock clock;
    private readonly ConfirmedTicks ticks;
    private readonly Queue<(TimeSpan Due, byte[] Message, Delivery Delivery)> delayed = new();
    private TurnSender? sender;
    private byte[]? config;
    private PlayerSlot slot;
    private TimeSpan lastSent;
    private bool hasDumped, isDisposed;

    /// <summary>`players` is the number of slots that the match's rules know.</summary>
    public RoomExchange(IPluginLink link, int players = Limits.Players, TimeProvider? time = null)
    {
        this.link = link;
        slots = players;
        clock = new ServerClock(time ?? TimeProvider.System);
        ticks = new ConfirmedTicks(players);
        RoomName = link.RoomName;
        link.MessageReceived += Receive;
        Post([(byte)TurnMessage.Hello], Delivery.Reliable);
    }

    public bool IsShared => true;
    public bool IsOpen => IsLinked || (Refusal == null && hasPlayed && ticks.Played < ticks.Received);
    public string? RoomName { get; }
    public int NewestTick { get; private set; }
    public TimeSpan? Clock => clock.Arrival;

    /// <summary>Why this client has stopped listening to the server; null if it has not.</summary>
    public string? Refusal { get; private set; }

    /// <summary>A switch for tests: once the match runs, messages to the server leave this much later.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>A switch for tests: the hashes that this client reports are wrong.</summary>
    public bool FalsifiesChecksums { get; set; }

    private bool IsLinked => Refusal == null && !isDisposed && link.IsInRoom;

    /// <summary>For the room's master only, once. The server hands these bytes to every client, this one included.</summary>
    public void Offer(MatchConfig config) =>
        Post(new WireWriter().Enum(TurnMessage.Offer).Bytes(config.ToByteArray()).Written, Delivery.Reliable);

    /// <summary>
    /// The master's configuration and this client's slot, once they have arrived. The configuration is readable but otherwise unchecked
    /// outside input: check its values before starting a match with it.
    /// </summary>
    public bool TryGetStart<T>([NotNullWhen(true)] out T? config, out PlayerSlot slot) where T : MatchConfig, new()
    {
        config = null;
        slot = this.slot;
        try
        {
            config = this.config != null && IsLinked ? new T().From(this.config) : null;
        }
        catch (UnreadableStreamException error)
        {
            Refusal = $"The match's configuration is refused. {error.Message}";
        }
        return config != null;
    }

    public byte[] Agree(byte[] config) => this.config ?? throw new InvalidOperationException("The configuration has not arrived yet.");

    public void Send(int tick, int player, in PlayerTurn turn)
    {
        if (sender == null || player != slot.Index)
            throw new ArgumentException($"Slot {player} is not this client's.", nameof(player));
        if (sender.Add(tick, turn) is { IsEmpty: false } mail)
            Post(mail, Delivery.Reliable);
    }

    public void Flush()
    {
        var now = clock.Local;
        WatchServer(now);
        while (IsLinked && delayed.TryPeek(out var held) && held.Due <= now)
            link.Send(delayed.Dequeue().Message, held.Delivery);
        if (sender == null || !(sender.HasNews || now - lastSent >= idleInterval))
            return;
        lastSent = now;
        Post(sender.Write(now, ticks.Played, NewestTick), Delivery.Unreliable);
    }

    public bool TryReceive(int tick, int now, out PlayerTurns turns) => ticks.TryTake(tick, out turns);

    /// <summary>A client dumps once in a match, whatever the server names.</summary>
    public bool Compare(int tick, ulong hash)
    {
        sender?.AddHash(tick, FalsifiesChecksums ? ~hash : hash);
        if (hasDumped || tick != ticks.DumpTick)
            return false;
        return hasDumped = true;
    }

    /// <summary>Stops listening and sending. Leaving the room is the caller's task.</summary>
    public void Dispose()
    {
        isDisposed = true;
        link.MessageReceived -= Receive;
    }

    private void Post(ReadOnlySpan<byte> message, Delivery delivery)
    {
        if (!IsLinked)
            return;
        if (hasPlayed && (Delay > TimeSpan.Zero || delayed.Count > 0))
            delayed.Enqueue((clock.Local + Delay, message.ToArray(), delivery));
        else
            link.Send(message, delivery);
    }
}
