namespace Cairnfall.Rooms;

/// A member of a room, as a client knows him.
public sealed class RoomPlayer
{
    private RoomPlayer(int number, string name, bool isActive, PropertyTable properties)
    {
        Number = number;
        Name = name;
        IsActive = isActive;
        Table = properties;
    }

    /// 1 for the creator; never given out twice in a room.
    public int Number { get; }

    /// Chosen by the player's own client.
    public string Name { get; }

    public bool IsLocal { get; internal set; }
    public bool IsMaster { get; internal set; }

    /// False once his connection has ended.
    public bool IsActive { get; internal set; }

    public IReadOnlyProperties Properties => Table;

    internal PropertyTable Table { get; }

    internal static RoomPlayer Read(ref WireReader wire)
    {
        var player = new RoomPlayer(wire.Count(), wire.Name(), wire.Bool(), PropertyTable.Read(ref wire, Limits.PlayerPropertyBytes));
        wire.Require(player.Number > 0);
        return player;
    }
}
