using Cairnfall.App.Shell;
using Cairnfall.Rooms;
using static Cairnfall.App.Match.RoomKeys;

namespace Cairnfall.App.Match;

/// <summary>Base of a client's bookkeeping inside a room. It listens to the room from its construction until Remove.</summary>
public abstract class AbstractClientLogic : IRoomListener
{
    protected AbstractClientLogic(RoomSession session)
    {
        Session = session;
        Client.AddListener(this);
    }

    public int PlayersCount => CurrentRoom?.PlayerCount ?? 0;

    protected RoomSession Session { get; }
    protected RoomClient Client => Session.Client;
    protected internal Room? CurrentRoom => Client.Room;

    public long? TryGetRoomCreationTime() => Find<long>(CurrentRoom?.Properties, ROOM_CREATION_TIME);
    public int? GetPlayersCountProperty() => Find<int>(CurrentRoom?.Properties, PLAYER_COUNT_KEY);

    /// <summary>Called once per drawn frame while the session is sound and the match is not over.</summary>
    public virtual void Update() { }
    public virtual void OnPlayerEnteredRoom(RoomPlayer player) { }
    public virtual void OnRoomPropertiesUpdate(IReadOnlyProperties changed) { }

    void IRoomListener.OnPlayerEntered(RoomPlayer player) => OnPlayerEnteredRoom(player);
    void IRoomListener.OnRoomPropertiesChanged(IReadOnlyProperties changed) => OnRoomPropertiesUpdate(changed);

    public void Remove() => Client.RemoveListener(this);

    protected internal static T? Find<T>(IReadOnlyProperties? properties, string key) where T : struct
        => properties is not null && properties.TryGet<T>(key, out var value) ? value : null;

    /// <summary>Logs the complaint if the client is in no room.</summary>
    protected Room? RoomOrError(string complaint)
    {
        if (CurrentRoom is null)
            AppLog.LogError(complaint, LogTag.Client);
        return CurrentRoom;
    }
}
