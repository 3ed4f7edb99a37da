using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>A room on the server: its seats, master and properties. Every change goes to all members in the same order.</summary>
internal sealed class HostedRoom : IPluginRoom
{
    /// <summary>A guest who keeps coming back to be sent away must not fill the log.</summary>
    private const int LoggedDisconnects = 16;

    private readonly List<Seat> seats = [];
    private readonly WireWriter wire = new();
    private int lastNumber, disconnects, master = 1;
    private bool isOpen = true;

    public HostedRoom(string name, RoomOptions options, PropertyTable properties, TimeSpan createdAt)
    {
        Name = name;
        Options = options;
        Properties = properties;
        CreatedAt = createdAt;
        Plugin = new GuardedPlugin(this);
    }

    public string Name { get; }
    public RoomOptions Options { get; }
    public PropertyTable Properties { get; }
    public TimeSpan CreatedAt { get; }
    public GuardedPlugin Plugin { get; }
    public bool IsVisible { get; private set; } = true;
    public int MaxPlayers => Options.MaxPlayers;
    public bool HasEnded => FirstPresent is null;

    private Seat? FirstPresent => seats.Find(seat => seat.Connection is not null);

    public bool IsMaster(Seat seat) => seat.Number == master;

    public Seat SeatOf(Connection member) => SeatOf(member.PlayerName)!;

    /// <summary>Null if the guest may enter. A player who returns to his seat may do so when the room is full or closed.</summary>
    public RoomFailure? ObstacleTo(Connection guest)
    {
        if (SeatOf(guest.PlayerName) is { } own)
            return own.Connection is null && !own.IsRevoked ? null : RoomFailure.StillActive;
        if (!isOpen)
            return RoomFailure.Closed;
        return seats.Count < MaxPlayers ? null : RoomFailure.Full;
    }

    public void Admit(Connection guest)
    {
        if (SeatOf(guest.PlayerName) is not { } seat)
            seats.Add(seat = new Seat(++lastNumber, guest.PlayerName));
        seat.Connection = guest;
        guest.Room = this;
        Tell(seat.Write(wire.Begin(MessageKind.PlayerEntered)), except: seat);

        wire.Begin(MessageKind.Joined).Text(Name).Count(MaxPlayers).Bool(isOpen).Bool(IsVisible);
        Properties.Write(wire).Count(seats.Count);
        foreach (var member in seats)
            member.Write(wire);
        guest.Send(wire.Count(seat.Number).Count(master));
        Plugin.OnEntered(seat.Number);
    }

    /// <summary>A write that loses the comparison, or would outgrow the limits, is dropped without an answer.</summary>
    public void SetProperties(PropertyTable changes, PropertyTable expected)
    {
        if (Properties.Has(expected) && Properties.TryMerge(changes, Limits.RoomPropertyBytes))
            Tell(changes.Write(wire.Begin(MessageKind.RoomProperties)));
    }

    public void SetProperties(Seat seat, PropertyTable changes)
    {
        if (seat.Properties.TryMerge(changes, Limits.PlayerPropertyBytes))
            Tell(changes.Write(wire.Begin(MessageKind.PlayerProperties).Count(seat.Number)));
    }

    public void SetAccess(bool open, bool visible)
    {
        isOpen = open;
        IsVisible = visible;
        Tell(wire.Begin(MessageKind.Access).Bool(open).Bool(visible));
    }

    public void Send(int player, ReadOnlySpan<byte> message, Delivery delivery)
        => SeatOf(player)?.Connection?.Send(wire.Plugin(message, delivery));

    public void Drop(int player, string reason)
    {
        if (SeatOf(player) is not { } seat)
            return;
        seat.Connection?.Close(new Goodbye(DisconnectCause.Dropped, reason));
        seat.IsRevoked = true;
    }

    public void DropAll(Goodbye why)
    {
        foreach (var seat in seats)
            seat.Connection?.Close(why);
    }

    public void LogDisconnect(string playerName, Goodbye why)
    {
        if (++disconnects <= LoggedDisconnects)
            Log.Info($"{playerName} is disconnected ({why.Cause}): {why.Reason}");
    }

    /// <summary>Takes note of closed connections, and gives up the seats whose time is over.</summary>
    public void Sweep(TimeSpan now)
    {
        for (var i = seats.Count - 1; i >= 0; i--)
        {
            var seat = seats[i];
            if (seat.Connection is { IsOpen: false } closed)
                Vacate(seat, closed.MayReturn, now);
            if (seat.Connection is null && (seat.IsRevoked || now >= seat.KeptUntil))
                Remove(seat);
        }
    }

    private void Vacate(Seat seat, bool mayReturn, TimeSpan now)
    {
        var timeToLive = mayReturn ? Options.PlayerTimeToLive : 0;
        seat.Connection = null;
        seat.KeptUntil = timeToLive == RoomOptions.ForEver ? TimeSpan.MaxValue : now + TimeSpan.FromMilliseconds(timeToLive);

        // The switch comes first, so that a client never knows a master who has left.
        if (IsMaster(seat) && FirstPresent is { } heir)
        {
            master = heir.Number;
            Tell(wire.Begin(MessageKind.MasterSwitched).Count(master));
        }
        if (timeToLive != 0)
            Tell(wire.Begin(MessageKind.PlayerLeft).Count(seat.Number).Bool(true));
    }

    private void Remove(Seat seat)
    {
        seats.Remove(seat);
        Tell(wire.Begin(MessageKind.PlayerLeft).Count(seat.Number).Bool(false));
        Plugin.OnLeft(seat.Number);
    }

    private void Tell(WireWriter message, Seat? except = null)
    {
        foreach (var seat in seats)
        {
            if (seat != except)
                seat.Connection?.Send(message);
        }
    }

    // PERF: loops, because these run for every message of a plugin and a lambda would allocate.
    private Seat? SeatOf(int number)
    {
        foreach (var seat in seats)
        {
            if (seat.Number == number)
                return seat;
        }
        return null;
    }

    private Seat? SeatOf(string playerName)
    {
        foreach (var seat in seats)
        {
            if (seat.PlayerName == playerName)
                return seat;
        }
        return null;
    }
}
