using Cairnfall.App.Shell;
using Cairnfall.Rooms;
using static Cairnfall.App.Match.RoomKeys;

namespace Cairnfall.App.Match;

// The session's answers to the room service. A change of status comes last in each: the owner may destroy the session on it.
public sealed partial class RoomSession : IRoomListener
{
    void IRoomListener.OnConnected() => Progress("Connected to server.");
    void IRoomListener.OnCreatedRoom() => Progress("Room created.");
    void IRoomListener.OnLeftRoom() => Log("Left room.");

    void IRoomListener.OnEnteredLobby()
    {
        progressCheckTimer.Reset();
        if (!Settings.Reconnect)
            JoinRandomRoom();
        else if (Client.JoinRoom(Settings.ReconnectRoomName))
            Log($"Rejoining room {Settings.ReconnectRoomName}.");
        else
            Fail($"Can't reconnect to room {Settings.ReconnectRoomName}");
    }

    void IRoomListener.OnDisconnected(DisconnectCause cause)
    {
        Log($"Disconnected. Cause:{cause}");
        ChangeSessionStatus(cause switch
        {
            DisconnectCause.ServerTimeout => SessionStatus.Error_ServerTimeout,
            DisconnectCause.AuthenticationRefused or DisconnectCause.AuthenticationExpired => SessionStatus.Error_Authentication,
            DisconnectCause.ClosedByClient => SessionStatus.Disconnected,
            _ => SessionStatus.Error_RoomService,
        });
    }

    void IRoomListener.OnCreateFailed(RoomFailure code, string text) => Fail($"Create room failed with code {code} message: {text}");

    void IRoomListener.OnJoinedRoom()
    {
        WasInRoom = true;
        progressCheckTimer.Start(StartTime);
        if (Client.Room is not { } room)
        {
            Fail("Current room is null.");
            return;
        }
        Log($"Joined to room. RoomName:{room.Name} IsMaster:{IsMaster} "
            + $"PlayerNumber:{room.LocalPlayer.Number} Offline:{room.IsOffline}");
        SlaveClientLogic = new SlaveClientLogic(this);
        if (IsMaster)
            MasterClientLogic = new MasterClientLogic(this);
        if (!Status.IsErrorStatus)
            ChangeSessionStatus(SessionStatus.JoinedToRoom);
    }

    void IRoomListener.OnJoinFailed(RoomFailure code, string text)
    {
        Warn($"Join to room failed with code {code} message: {text}");
        progressCheckTimer.Reset();
        Failure = code;
        ChangeSessionStatus(!Settings.Reconnect ? SessionStatus.RoomNotFound
            : code == RoomFailure.StillActive ? SessionStatus.Error_RoomService
            : SessionStatus.Error_ReconnectImpossible);
    }

    void IRoomListener.OnJoinRandomFailed(RoomFailure code, string text)
    {
        Progress($"Join to random room failed with code {code} message: {text}");
        Failure = code;
        ChangeSessionStatus(SessionStatus.RoomNotFound);
    }

    void IRoomListener.OnRoomPropertiesChanged(IReadOnlyProperties changed)
    {
        if (changed.Contains(ROOM_CREATION_TIME))
            progressCheckTimer.Reset();
    }

    void IRoomListener.OnMasterSwitched(RoomPlayer master)
    {
        if (master.IsLocal)
            MasterClientLogic ??= new MasterClientLogic(this);
        else
            DropMasterLogic();
    }

    /// <summary>If the request is refused, the watchdog ends the wait.</summary>
    private void JoinRandomRoom()
    {
        var filter = new RoomFilter(Lobby)
        {
            Equal = { [VERSION_IDENTIFIER_KEY] = Settings.VersionIdentifier },
            Below = { [PLAYER_COUNT_KEY] = SessionSettings.MaxMembers },
        };
        if (Client.JoinRandomRoom(filter))
            Log($"Joining room with filter:{GetSQLFilter()}");
        else
            AppLog.LogError($"Can not join room with filter:{GetSQLFilter()}", LogTag.RoomSession);
    }

    /// <summary>The conditions of a random join as text, for the log only; the service gets them as values.</summary>
    private string GetSQLFilter()
        => $"{VERSION_IDENTIFIER_KEY} = '{Settings.VersionIdentifier}' AND {PLAYER_COUNT_KEY} < {SessionSettings.MaxMembers};";

    private void DropMasterLogic()
    {
        MasterClientLogic?.Remove();
        MasterClientLogic = null;
    }

    private void Progress(string step)
    {
        Log(step);
        progressCheckTimer.Reset();
    }
}
