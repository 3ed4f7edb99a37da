/*
 * Decodes one message and carries it out on the sender's room or, while he has none, on the lobby.
 * Cases with fields read all of them in their wire order and act only if wire.IsComplete holds, so
 * a damaged message changes nothing. The result tells Reception whether to keep the connection: a
 * request that is sound but refused still returns true.
 */
namespace Cairnfall.Rooms;

/// <summary>Reads a client's message and, only if all of it is sound, does what it asks.</summary>
internal static class Requests
{
    /// <summary>False for a message that is malformed, or that a client in this state never sends.</summary>
    public static bool Handle(Connection sender, ReadOnlySpan<byte> message, Lobby lobby, TimeSpan now)
    {
        var wire = new WireReader(message);
        var kind = wire.Enum<MessageKind>();
        if (wire.IsBroken)
            return false;
        // The sender has a seat here, because he is still open and a room gives up a seat only
        // after its connection has closed.
        return sender.Room is { } room ? InRoom(kind, ref wire, room, room.SeatOf(sender)) : InLobby(kind, ref wire, lobby, sender, now);
    }

    private static bool InLobby(MessageKind kind, ref WireReader wire, Lobby lobby, Connection sender, TimeSpan now)
    {
        switch (kind)
        {
            case MessageKind.Create:
                var newName = wire.Name();
                var options = RoomOptions.Read(ref wire);
                var properties = PropertyTable.Read(ref wire, Limits.RoomPropertyBytes);
                if (wire.IsComplete)
                    lobby.Create(sender, newName, options, properties, now);
                return wire.IsComplete;
            case MessageKind.Join:
                var name = wire.Name();
                if (wire.IsComplete)
                    lobby.Join(sender, name, now);
                return wire.IsComplete;
            case MessageKind.JoinRandom:
                var filter = RoomFilter.Read(ref wire);
                if (wire.IsComplete)
                    lobby.JoinRandom(sender, filter, now);
                return wire.IsComplete;
            default:
                // A room's message sent from the lobby ends here, and Reception then closes the
                // connection.
                return false;
        }
    }

    private static bool InRoom(MessageKind kind, ref WireReader wire, HostedRoom room, Seat sender)
    {
        switch (kind)
        {
            case MessageKind.Plugin or MessageKind.PluginUnreliable:
                // There is no test for completeness, since whatever follows the kind belongs to
                // the plugin. In a room without one it is dropped.
                room.Plugin.OnMessage(sender.Number, wire.Rest());
                return true;
            case MessageKind.RoomProperties:
                // The changes apply only if the room still has the expected values. If two members
                // send turn = 2 and expect turn = 1, the first to arrive wins and the other is
                // dropped.
                var changes = PropertyTable.Read(ref wire, Limits.RoomPropertyBytes);
                var expected = PropertyTable.Read(ref wire, Limits.RoomPropertyBytes);
                if (wire.IsComplete)
                    room.SetProperties(changes, expected);
                return wire.IsComplete;
            case MessageKind.PlayerProperties:
                var own = PropertyTable.Read(ref wire, Limits.PlayerPropertyBytes);
                if (wire.IsComplete)
                    room.SetProperties(sender, own);
                return wire.IsComplete;
            case MessageKind.Access:
                var isOpen = wire.Bool();
                var isVisible = wire.Bool();
                // A member who is not the master is ignored without an answer, but stays
                // connected.
                if (wire.IsComplete && room.IsMaster(sender))
                    room.SetAccess(isOpen, isVisible);
                return wire.IsComplete;
            case MessageKind.Drop:
                var player = wire.Count();
                var reason = wire.Label(Limits.Reason);
                // A number without a seat does nothing; a player who is away loses the seat kept
                // for him.
                if (wire.IsComplete && room.IsMaster(sender))
                    room.Drop(player, reason);
                return wire.IsComplete;
            default:
                return false;
        }
    }
}
