using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Rooms;
using static Cairnfall.App.Match.RoomKeys;

namespace Cairnfall.App.Match;

/// Base of a client's bookkeeping inside a room. It listens to the room from its construction until Remove.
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
    protected Room? CurrentRoom => Client.Room;

    /// The levels that the room's players have published.
    protected IEnumerable<int> PlayerLevels
        => (CurrentRoom?.Players ?? []).Select(player => Find<int>(player.Properties, PLAYER_LEVEL)).OfType<int>();

    public long? TryGetRoomCreationTime() => Find<long>(CurrentRoom?.Properties, ROOM_CREATION_TIME);
    public int? GetPlayersCountProperty() => Find<int>(CurrentRoom?.Properties, PLAYER_COUNT_KEY);

    /// In milliseconds; 0 if the room has no creation time.
    public int GetTimeFromRoomCreation() => TryGetRoomCreationTime() is { } created ? unchecked((int)(ServerTime.Timestamp - created)) : 0;

    public int GetAverageRoomTrophies() => (int)PlayerLevels.DefaultIfEmpty().Average();

    /// Called once per drawn frame while the session is sound and the match is not over.
    public virtual void Update() { }
    public virtual void OnPlayerEnteredRoom(RoomPlayer player) { }
    public virtual void OnRoomPropertiesUpdate(IReadOnlyProperties changed) { }

    void IRoomListener.OnPlayerEntered(RoomPlayer player) => OnPlayerEnteredRoom(player);
    void IRoomListener.OnRoomPropertiesChanged(IReadOnlyProperties changed) => OnRoomPropertiesUpdate(changed);

    public void Remove() => Client.RemoveListener(this);

    protected static T? Find<T>(IReadOnlyProperties? properties, string key) where T : struct
        => properties is not null && properties.TryGet<T>(key, out var value) ? value : null;

    /// Logs the complaint if the client is in no room.
    protected Room? RoomOrError(string complaint)
    {
        if (CurrentRoom is null)
            AppLog.LogError(complaint, LogTag.Client);
        return CurrentRoom;
    }
}
