using Cairnfall.App.Match;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Rooms;
using static Cairnfall.App.Match.RoomKeys;

namespace Cairnfall.Shelf;

/// <summary>What a lobby could show of a room, and a way out of it that keeps the session.</summary>
public static class RoomExtras
{
    extension(AbstractClientLogic logic)
    {
        /// <summary>In milliseconds; 0 if the room has no creation time.</summary>
        public int GetTimeFromRoomCreation()
            => logic.TryGetRoomCreationTime() is { } created ? unchecked((int)(ServerTime.Timestamp - created)) : 0;

        public int GetAverageRoomTrophies() => (int)logic.PlayerLevels.DefaultIfEmpty().Average();

        /// <summary>The levels that the room's players have published.</summary>
        private IEnumerable<int> PlayerLevels => (logic.CurrentRoom?.Players ?? [])
            .Select(player => AbstractClientLogic.Find<int>(player.Properties, PLAYER_LEVEL)).OfType<int>();
    }

    extension(RoomClient client)
    {
        /// <summary>The region's name before its first slash; null without a connection.</summary>
        public string? GetRegionWithoutSpecialCharacters() => client.Region?.Split('/')[0];
    }

    public static int GetAverageLevel(this SlaveClientLogic logic) => (int)Math.Round(logic.PlayerLevels.DefaultIfEmpty().Average());

    public static long? TryGetRoomCloseTime(this MasterClientLogic logic)
        => AbstractClientLogic.Find<long>(logic.CurrentRoom?.Properties, ROOM_CLOSE_TIME);

    public static void Disconnect(this RoomSession session)
    {
        if (!session.IsClientConnected)
        {
            AppLog.LogWarning("Client not connected", LogTag.RoomSession);
            return;
        }
        AppLog.Log("Client disconnected", LogTag.RoomSession);
        session.Client.Disconnect();
    }
}
