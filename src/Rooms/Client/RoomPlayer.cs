namespace Cairnfall.Rooms;

/// <summary>A member of a room, as a client knows him.</summary>
public sealed class RoomPlayer
{
    private RoomPlayer(int number, string name, bool isActive, PropertyTable properties)
    {
        Number = number;
        Name = name;
        IsActive = isActive;
        Table = properties;
    }

    /// <summary>1 for the creator; never given out twice in a room.</summary>
    public int Number { get; }

    /// <summary>Chosen by the player's own client.</summary>
    public string Name { get; }

    public bool IsLocal { get; internal set; }
    public bool IsMaster { get; internal set; }

    /// <summary>False once his connection has ended.</summary>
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
