using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Rooms;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>
/// The current game of a match with a second player. It owns the room service's client and the session; its mode, map and seed
/// come from the room, for the room's creator too.
/// </summary>
public sealed class NetworkGame(GameSetup gameSetup) : Game(gameSetup)
{
    [Inject] private readonly ModulesAdditionalDataConfig modulesAdditionalDataConfig = null!;
    [Inject] private readonly StartOptions startOptions = null!;

    private RoomSession? currentRoomSession;
    private Tween? retryTimer;
    private Parting? refusal;

    public event Action<SessionStatus>? OnSessionStatusChanged;

    /// <summary>All connection tries use the same client.</summary>
    public RoomClient Client { get; } = new();

    /// <summary>The line to the room's match server; null until a room is joined.</summary>
    public RoomExchange? Exchange { get; private set; }
    public bool IsReconnecting { get; private set; }
    public bool IsMaster => Client.IsMaster;
    public bool IsRoomOpen => currentRoomSession?.IsRoomOpen ?? true;
    public bool WasInRoom => currentRoomSession is { WasInRoom: true };

    /// <summary>True for a guest, who learns only from the host's configuration whether the match has world perks.</summary>
    public override bool WorldPerksEnabled => startOptions.Friend is not null || base.WorldPerksEnabled;

    /// <summary>Why the current session has failed, as far as is known.</summary>
    public Parting Parting => refusal
        ?? (Client.DisconnectCause is { } cause ? Parting.Of(cause, Client.DisconnectReason, startOptions.Friend, WasInRoom) : null)
        ?? (Exchange?.Refusal is { } fault ? Parting.Unplayable(fault) : null)
        ?? (WasInRoom ? Parting.LostForGood : currentRoomSession?.Failure is { } code ? Parting.Of(code) : Parting.Lost);

    public void ConnectToRoomService(SessionSettings settings)
    {
        IsReconnecting = settings.Reconnect;
        AppLog.Log($"Creating new session ...\n GameType:{nameof(NetworkGame)}", LogTag.Matchmaking);
        DestroyCurrentSession();
        currentRoomSession = new RoomSession(Client, settings);
        currentRoomSession.OnSessionStatusChanged += HandleStatus;
        Show.Current.BeforeUpdate -= Service;
        Show.Current.BeforeUpdate += Service;
        currentRoomSession.Connect();
    }

    public void CreateRoom(GameModeId gameMode, IReadOnlyList<string> mapRecipe)
    {
        var properties = RoomMatch.Write(gameMode, mapRecipe);
        properties[RoomKeys.WORLD] = (int)base.World;
        if (startOptions.Seed is { } seed)
            properties[RoomKeys.SEED] = seed;
        currentRoomSession?.CreateRoom(properties);
    }

    /// <summary>Takes mode and recipe from the room. False, with the session failed, if they cannot be played.</summary>
    public bool ReadDataFromRoom()
    {
        if (Client.Room is not { } room)
            return false;
        var match = RoomMatch.Read(room.Properties, modulesAdditionalDataConfig);
        if (match.Fault is { } fault)
        {
            Refuse(Parting.Unplayable(fault));
            return false;
        }
        if (match.Mode is { } mode)
            SetGameMode(mode);
        SetMap(match.Recipe ?? MapRecipe);
        return true;
    }

    /// <summary>Ends the current session with an error.</summary>
    public void Refuse(Parting why)
    {
        refusal = why;
        currentRoomSession?.ChangeSessionStatus(SessionStatus.Error_RoomService);
    }

    /// <summary>Replaces a retry that is pending. The delay is in seconds.</summary>
    public void MakeOneMoreConnectionTry(Action retryAction, float delay)
    {
        CancelConnectionTry();
        retryTimer = Show.Tweens.After(delay, retryAction);
    }

    public void CancelConnectionTry() => retryTimer?.Kill();

    public void DestroyCurrentSession()
    {
        if (currentRoomSession is null)
            return;
        AppLog.Log("Destroying session ... ", LogTag.Matchmaking);
        Exchange?.Dispose();
        Exchange = null;
        currentRoomSession.Destroy();
        currentRoomSession = null;
        refusal = null;
    }

    public void CloseRoom() => currentRoomSession?.MasterClientLogic?.CloseRoom();

    /// <summary>The surroundings of the host's world, so that both players see the same first module.</summary>
    public override Surroundings World => Client.Room is { } room && room.Properties.TryGet<int>(RoomKeys.WORLD, out var world)
        && Enum.IsDefined((Surroundings)world) ? (Surroundings)world : default;

    public override int GetSeed() => currentRoomSession?.GetSeed() ?? 0;

    /// <summary>Also stops the room service, if this program runs it: nothing leads into a second shared match.</summary>
    public override void Destroy()
    {
        if (IsRoomOpen)
            CloseRoom();
        Show.Current.BeforeUpdate -= Service;
        CancelConnectionTry();
        DestroyCurrentSession();
        Client.Dispose();
        RoomHost.Current?.Dispose();
        Show.Current.RunsMinimized = false;
    }

    /// <summary>Runs just before the match advances, so that a turn is played in the frame in which it arrives.</summary>
    private void Service() => currentRoomSession?.Service();

    private void HandleStatus(SessionStatus status)
    {
        if (status == SessionStatus.JoinedToRoom)
        {
            Exchange = new RoomExchange(Client);
            if (!ReadDataFromRoom())
                return;
        }
        OnSessionStatusChanged?.Invoke(status);
    }
}
