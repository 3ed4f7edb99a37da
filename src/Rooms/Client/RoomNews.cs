namespace Cairnfall.Rooms;

/// <summary>
/// Applies the service's messages about a room to the client's copy of it, and tells the listeners. Nothing changes unless the
/// whole message is sound and fits the room: the server is outside input too.
/// </summary>
internal static class RoomNews
{
    /// <summary>False for a message that a sound server never sends.</summary>
    public static bool Apply(MessageKind kind, ref WireReader wire, Room room, Listeners listeners) => kind switch
    {
        MessageKind.PlayerEntered => PlayerEntered(ref wire, room, listeners),
        MessageKind.PlayerLeft => PlayerLeft(ref wire, room, listeners),
        MessageKind.MasterSwitched => MasterSwitched(ref wire, room, listeners),
        MessageKind.RoomProperties => RoomProperties(ref wire, room, listeners),
        MessageKind.PlayerProperties => PlayerProperties(ref wire, room, listeners),
        MessageKind.Access => Access(ref wire, room),
        _ => false,
    };

    private static bool PlayerEntered(ref WireReader wire, Room room, Listeners listeners)
    {
        var arrived = RoomPlayer.Read(ref wire);
        var known = room.Find(arrived.Number);
        if (!wire.IsComplete || (known?.IsActive ?? room.PlayerCount == room.MaxPlayers))
            return false;
        if (known is null)
            room.Members.Add(arrived);
        var player = known ?? arrived;
        player.IsActive = true;
        listeners.Tell(target => target.OnPlayerEntered(player));
        return true;
    }

    private static bool PlayerLeft(ref WireReader wire, Room room, Listeners listeners)
    {
        var player = room.Find(wire.Count());
        var keepsPlace = wire.Bool();
        if (!wire.IsComplete || player is not { IsLocal: false, IsMaster: false })
            return false;
        player.IsActive = false;
        if (!keepsPlace)
            room.Members.Remove(player);
        listeners.Tell(target => target.OnPlayerLeft(player));
        return true;
    }

    private static bool MasterSwitched(ref WireReader wire, Room room, Listeners listeners)
    {
        if (room.Find(wire.Count()) is not { } heir || !wire.IsComplete)
            return false;
        room.Master.IsMaster = false;
        heir.IsMaster = true;
        listeners.Tell(target => target.OnMasterSwitched(heir));
        return true;
    }

    private static bool RoomProperties(ref WireReader wire, Room room, Listeners listeners)
    {
        var changes = PropertyTable.Read(ref wire, Limits.RoomPropertyBytes);
        if (!wire.IsComplete || !room.Table.TryMerge(changes, Limits.RoomPropertyBytes))
            return false;
        listeners.Tell(target => target.OnRoomPropertiesChanged(changes));
        return true;
    }

    private static bool PlayerProperties(ref WireReader wire, Room room, Listeners listeners)
    {
        var player = room.Find(wire.Count());
        var changes = PropertyTable.Read(ref wire, Limits.PlayerPropertyBytes);
        if (!wire.IsComplete || player is null || !player.Table.TryMerge(changes, Limits.PlayerPropertyBytes))
            return false;
        listeners.Tell(target => target.OnPlayerPropertiesChanged(player, changes));
        return true;
    }

    private static bool Access(ref WireReader wire, Room room)
    {
        var isOpen = wire.Bool();
        var isVisible = wire.Bool();
        if (!wire.IsComplete)
            return false;
        room.IsOpen = isOpen;
        room.IsVisible = isVisible;
        return true;
    }
}
