namespace Cairnfall.Rooms;

/// <summary>A player's place in a room. It can outlast his connection by the room's time to live.</summary>
internal sealed class Seat(int number, string playerName)
{
    public int Number { get; } = number;
    public string PlayerName { get; } = playerName;
    public PropertyTable Properties { get; } = new();

    /// <summary>Null while the player is away.</summary>
    public Connection? Connection { get; set; }

    /// <summary>When the seat of a player who is away is given up.</summary>
    public TimeSpan KeptUntil { get; set; }

    /// <summary>Set when the player was sent away: the seat is removed in the next sweep, whatever its time to live.</summary>
    public bool IsRevoked { get; set; }

    /// <summary>RoomPlayer.Read is the other side.</summary>
    public WireWriter Write(WireWriter wire) => Properties.Write(wire.Count(Number).Text(PlayerName).Bool(Connection is not null));
}
