namespace Cairnfall.Rooms;

/// A callback target of a RoomClient. Every call comes from inside RoomClient.Service; implement the ones you need.
public interface IRoomListener
{
    void OnConnected() { }

    /// Follows OnConnected. From now on a room can be created or joined.
    void OnEnteredLobby() { }

    /// The last call of every accepted Connect. RoomClient.DisconnectReason has a sentence about it.
    void OnDisconnected(DisconnectCause cause) { }

    /// OnJoinedRoom follows.
    void OnCreatedRoom() { }

    void OnJoinedRoom() { }

    /// Comes before OnDisconnected if the client was in a room.
    void OnLeftRoom() { }

    void OnCreateFailed(RoomFailure code, string text) { }
    void OnJoinFailed(RoomFailure code, string text) { }
    void OnJoinRandomFailed(RoomFailure code, string text) { }

    /// Also when a dropped player returns to his place.
    void OnPlayerEntered(RoomPlayer player) { }

    /// A dropped player who keeps his place stays in Room.Players, not active; the call comes again when his time is over.
    void OnPlayerLeft(RoomPlayer player) { }

    void OnMasterSwitched(RoomPlayer master) { }

    /// The writer hears of his own change too, and only then does he read the new value.
    void OnRoomPropertiesChanged(IReadOnlyProperties changed) { }

    void OnPlayerPropertiesChanged(RoomPlayer player, IReadOnlyProperties changed) { }
}
