using System.Diagnostics.CodeAnalysis;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Rooms;
using Cairnfall.Stage;
using static Cairnfall.App.Match.RoomKeys;

namespace Cairnfall.App.Match;

/// <summary>
/// One attempt to get into a room: connects, joins an open room or lets its owner create one, and reports each step as a status.
/// It never retries; its owner makes a new session.
/// </summary>
public sealed partial class RoomSession
{
    private const string Lobby = "coopLobby";

    /// <summary>Seconds without progress that end the attempt: before joining a room, and from there to the simulation's start.</summary>
    private const int ConnectTime = 30, StartTime = 15;

    private readonly Watchdog progressCheckTimer = new();
    private int caughtUpTo;

    public RoomSession(RoomClient client, SessionSettings settings)
    {
        Client = client;
        Settings = settings;
        SimRunner.Callbacks.Subscribe<GameStarted>(this, _ => progressCheckTimer.Stop());
        Log("Session created.");
    }

    public event Action<SessionStatus>? OnSessionStatusChanged;

    public static bool IsSimulationStarted => SimRunner.Default is not null;

    public RoomClient Client { get; }
    public SessionSettings Settings { get; }
    public SessionStatus Status { get; private set; }
    public SlaveClientLogic? SlaveClientLogic { get; private set; }

    /// <summary>Null unless this client is the room's master.</summary>
    public MasterClientLogic? MasterClientLogic { get; private set; }

    /// <summary>The service's answer to the last request for a room, if that failed.</summary>
    public RoomFailure? Failure { get; private set; }
    public bool WasInRoom { get; private set; }
    public bool IsGameOver { get; private set; }
    public bool IsMaster => Client.IsMaster;
    public bool IsClientConnected => Client.IsConnected;

    /// <summary>Also true before a room is joined.</summary>
    public bool IsRoomOpen => Client.Room?.IsOpen ?? true;

    public void Connect()
    {
        Log("Session started.");
        progressCheckTimer.Start(ConnectTime);
        Client.AddListener(this);
        ChangeSessionStatus(TryFastReconnect() || TryConnect() ? SessionStatus.SearchingRoom : SessionStatus.Error_RoomService);
    }

    public void CreateRoom(PropertyTable additionalProperties)
    {
        var properties = new PropertyTable
        {
            [VERSION_IDENTIFIER_KEY] = Settings.VersionIdentifier,
            [PLAYER_COUNT_KEY] = 1,
            [ROOM_CREATION_TIME] = ServerTime.Timestamp,
            [SEED] = Show.Chance.Integer(int.MinValue, int.MaxValue),
        };
        properties.Merge(additionalProperties);
        var secondsToReturn = Settings.ClientMatchmakingConfig.MaxTimeForReconnect;
        var options = new RoomOptions
        {
            Lobby = Lobby,
            LobbyKeys = [VERSION_IDENTIFIER_KEY, PLAYER_COUNT_KEY],
            Plugin = MatchServer.Name,
            MaxPlayers = SessionSettings.MaxMembers,
            PlayerTimeToLive = secondsToReturn < 0 ? RoomOptions.ForEver : secondsToReturn * 1000,
        };
        var name = $"COOP_ROOM_V{Client.AppVersion}_{ServerTime.Timestamp}_{Show.Chance.Integer(0, int.MaxValue)}";
        if (!Client.CreateRoom(name, options, properties))
        {
            Fail("Room creation request was not sent.");
            return;
        }
        ChangeSessionStatus(SessionStatus.CreatingRoom);
        Log("Room creation request send.");
    }

    /// <summary>Called once per drawn frame. All callbacks of the client come from inside it.</summary>
    public void Service()
    {
        try
        {
            Client.Service();
        }
        catch (Exception exception)
        {
            AppLog.LogError(exception, LogTag.RoomSession);
            ChangeSessionStatus(Settings.Reconnect ? SessionStatus.Error_ReconnectImpossible : SessionStatus.Error_RoomService);
        }
        if (!IsGameOver && Status != SessionStatus.Disconnected && !Status.IsErrorStatus)
        {
            SlaveClientLogic?.Update();
            MasterClientLogic?.Update();
        }
        CountCatchingUpAsProgress();
        if (Status == SessionStatus.Error_RoomService || !progressCheckTimer.IsTimeOver)
            return;
        Warn($"Nothing happened in {progressCheckTimer.Seconds} seconds.");
        progressCheckTimer.Stop();
        ChangeSessionStatus(SessionStatus.Error_RoomService);
    }

    public void ChangeSessionStatus(SessionStatus status)
    {
        if (status == Status)
            return;
        if (status.IsErrorStatus)
            Warn($"New session status {status}");
        else
            Log($"New session status {status}");
        Status = status;
        OnSessionStatusChanged?.Invoke(status);
    }

    /// <summary>False without a room, and for a property that is missing or of another type.</summary>
    public bool TryGetRoomPropertiesValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        value = default;
        return Client.Room is { } room && room.Properties.TryGet(key, out value);
    }

    public int GetSeed() => TryGetRoomPropertiesValue<int>(SEED, out var seed) ? seed : 0;

    public void OnGameOver()
    {
        IsGameOver = true;
        MasterClientLogic?.SetMatchResultInRoomProperties();
    }

    public void Destroy()
    {
        SimRunner.Callbacks.Unsubscribe(this);
        OnSessionStatusChanged = null;
        Client.RemoveListener(this);
        SlaveClientLogic?.Remove();
        DropMasterLogic();
        Client.Disconnect();
        Log("Session destroyed.");
    }

    /// <summary>After a host's long wait, a guest may need more than StartTime to play the ticks so far.</summary>
    private void CountCatchingUpAsProgress()
    {
        if (KelSimulation.Game is not { IsJoining: true } game || game.VerifiedFrame.Number == caughtUpTo)
            return;
        caughtUpTo = game.VerifiedFrame.Number;
        progressCheckTimer.Reset();
    }

    private bool TryFastReconnect()
    {
        if (!Settings.Reconnect)
            return false;
        var isAccepted = Client.CanUseFastReconnect && Client.Rejoin();
        if (isAccepted)
            Log($"Fast reconnection to room with name : {Settings.ReconnectRoomName}");
        else
            Warn("Can't use fast reconnect. Trying to use normal way.");
        return isAccepted;
    }

    private bool TryConnect()
    {
        var isAccepted = Client.Connect(Settings.Service, Settings.AccountId);
        if (isAccepted)
            Log($"Connect with app settings: {Settings.Service}");
        else
            AppLog.LogError($"Failed to connect with app settings: '{Settings.Service}'", LogTag.RoomSession);
        return isAccepted;
    }

    private void Fail(string complaint)
    {
        AppLog.LogError(complaint, LogTag.RoomSession);
        ChangeSessionStatus(SessionStatus.Error_RoomService);
    }

    private static void Log(string text) => AppLog.Log(text, LogTag.RoomSession);
    private static void Warn(string text) => AppLog.LogWarning(text, LogTag.RoomSession);
}
