namespace Cairnfall.Rooms;

/// <summary>A callback target of a RoomClient. Every call comes from inside RoomClient.Service; implement the ones you need.</summary>
public interface IRoomListener
{
    void OnConnected() { }

    /// <summary>Follows OnConnected. From now on a room can be created or joined.</summary>
    void OnEnteredLobby() { }

    /// <summary>The last call of every accepted Connect. RoomClient.DisconnectReason has a sentence about it.</summary>
    void OnDisconnected(DisconnectCause cause) { }

    /// <summary>OnJoinedRoom follows.</summary>
    void OnCreatedRoom() { }

    void OnJoinedRoom() { }

    /// <summary>Comes before OnDisconnected if the client was in a room.</summary>
    void OnLeftRoom() { }

    void OnCreateFailed(RoomFailure code, string text) { }
    void OnJoinFailed(RoomFailure code, string text) { }
    void OnJoinRandomFailed(RoomFailure code, string text) { }

    /// <summary>Also called when a dropped player returns to his place.</summary>
    void OnPlayerEntered(RoomPlayer player) { }

    /// <summary>A dropped player who keeps his place stays in Room.Players, inactive; the call comes again when his time is over.</summary>
    void OnPlayerLeft(RoomPlayer player) { }

    void OnMasterSwitched(RoomPlayer master) { }

    /// <summary>The writer hears of his own change too, and only then does he read the new value.</summary>
    void OnRoomPropertiesChanged(IReadOnlyProperties changed) { }

    void OnPlayerPropertiesChanged(RoomPlayer player, IReadOnlyProperties changed) { }
}
