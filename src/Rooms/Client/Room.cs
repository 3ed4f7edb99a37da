namespace Cairnfall.Rooms;

/// <summary>
/// The room that a client is in. A write is a request to the service: the value changes, for the writer too, when the service has
/// told all members. A write gives false if nothing was sent: the room was left, or the values exceed the limits.
/// </summary>
public sealed class Room
{
    private readonly Line line;
    private readonly WireWriter wire = new();

    private Room(Line line, ref WireReader joined)
    {
        this.line = line;
        Name = joined.Name();
        MaxPlayers = joined.Count(Limits.Players);
        IsOpen = joined.Bool();
        IsVisible = joined.Bool();
        Table = PropertyTable.Read(ref joined, Limits.RoomPropertyBytes);
    }

    /// <summary>Chosen by the room's creator.</summary>
    public string Name { get; }

    public int MaxPlayers { get; }

    /// <summary>Dropped players count while they keep their place.</summary>
    public IReadOnlyList<RoomPlayer> Players => Members;

    public int PlayerCount => Members.Count;
    public RoomPlayer LocalPlayer => Members.Find(player => player.IsLocal)!;
    public RoomPlayer Master => Members.Find(player => player.IsMaster)!;
    public IReadOnlyProperties Properties => Table;

    /// <summary>True for a room that the client has left: it keeps its last state and sends nothing.</summary>
    public bool IsOffline => line.IsClosed;

    /// <summary>A closed room takes no new player.</summary>
    public bool IsOpen { get; internal set; }

    /// <summary>A random join does not find a room that is not visible.</summary>
    public bool IsVisible { get; internal set; }

    internal List<RoomPlayer> Members { get; } = [];
    internal PropertyTable Table { get; }

    public bool SetProperty(string key, PropertyValue value) => SetProperties(new PropertyTable { [key] = value });

    /// <summary>Takes effect only if the property still has the expected value when the request arrives; the loser hears nothing.</summary>
    public bool SetProperty(string key, PropertyValue value, PropertyValue expected)
        => SetProperties(new PropertyTable { [key] = value }, new PropertyTable { [key] = expected });

    /// <summary>All of the changes take effect, or none.</summary>
    public bool SetProperties(PropertyTable changes, PropertyTable? expected = null)
    {
        expected ??= new PropertyTable();
        return changes.Fits(Limits.RoomPropertyBytes) && expected.Fits(Limits.RoomPropertyBytes)
            && line.Send(expected.Write(changes.Write(wire.Begin(MessageKind.RoomProperties))));
    }

    /// <summary>Writes properties of the local player.</summary>
    public bool SetPlayerProperties(PropertyTable changes)
        => changes.Fits(Limits.PlayerPropertyBytes) && line.Send(changes.Write(wire.Begin(MessageKind.PlayerProperties)));

    /// <summary>For the master only, who reads the new values at once.</summary>
    public bool SetAccess(bool isOpen, bool isVisible)
    {
        if (!LocalPlayer.IsMaster || !line.Send(wire.Begin(MessageKind.Access).Bool(isOpen).Bool(isVisible)))
            return false;
        IsOpen = isOpen;
        IsVisible = isVisible;
        return true;
    }

    /// <summary>For the master only. The player is gone for good; his client gets the cause Dropped and the reason.</summary>
    public bool Drop(RoomPlayer player, string reason)
        => LocalPlayer.IsMaster && line.Send(wire.Begin(MessageKind.Drop).Count(player.Number).Label(reason, Limits.Reason));

    internal RoomPlayer? Find(int number) => Members.Find(player => player.Number == number);

    /// <summary>The other side of HostedRoom.Admit. The room is whole only if the reader is complete afterwards.</summary>
    internal static Room Read(ref WireReader wire, Line line)
    {
        var room = new Room(line, ref wire);
        for (var left = wire.Count(room.MaxPlayers); left > 0; left--)
        {
            var player = RoomPlayer.Read(ref wire);
            wire.Require(room.Find(player.Number) is null);
            room.Members.Add(player);
        }

        var local = room.Find(wire.Count());
        var master = room.Find(wire.Count());
        wire.Require(local is { IsActive: true } && master is not null);
        local?.IsLocal = true;
        master?.IsMaster = true;
        return room;
    }
}
