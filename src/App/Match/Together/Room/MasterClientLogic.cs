using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using static Cairnfall.App.Match.RoomKeys;

namespace Cairnfall.App.Match;

/// <summary>What only the room's master does: it writes the room's times and the end of the match, and closes the room.</summary>
public sealed class MasterClientLogic : AbstractClientLogic
{
    public MasterClientLogic(RoomSession session) : base(session) => AnalyzeCurrentRoomState();

    public override void Update()
    {
        if (!RoomSession.IsSimulationStarted)
            RoomOrError("Update. Current room is null.");
    }

    public void CloseRoom()
    {
        if (CurrentRoom is not { } room)
        {
            AppLog.Log("Cant close room. Client or room doesn't exist.", LogTag.Client);
            return;
        }
        var time = ServerTime.Timestamp;
        AppLog.Log($"Closing room '{room.Name}' time:{time}.", LogTag.Client);
        TrySetRoomCloseTime(time);
        room.SetAccess(isOpen: false, isVisible: false);
    }

    public bool IsGameResultSet() => Find<bool>(CurrentRoom?.Properties, IS_GAME_OVER) is not null;

    public void SetMatchResultInRoomProperties()
    {
        if (CurrentRoom is not { } room)
            return;
        room.SetProperty(IS_GAME_OVER, true);
        AppLog.Log("Set game over information in room properties.", LogTag.Client);
    }

    public void TrySetRoomCreationTime(long time) => TrySetTime(ROOM_CREATION_TIME, "creation", time);
    public void TrySetRoomCloseTime(long time) => TrySetTime(ROOM_CLOSE_TIME, "close", time);

    /// <summary>Does what an earlier master may have left undone.</summary>
    private void AnalyzeCurrentRoomState()
    {
        if (RoomOrError("Analyze Current Room State. Current room is null.") is null)
            return;
        if (TryGetRoomCreationTime() is null)
            TrySetRoomCreationTime(ServerTime.Timestamp);
        else if (KelSimulation.IsGameOver && !IsGameResultSet())
            SetMatchResultInRoomProperties();
    }

    private void TrySetTime(string key, string what, long time)
    {
        if (RoomOrError($"Error during set room {what} time. Room is null") is not { } room)
            return;
        if (time == 0)
            AppLog.Log($"Cant set room {what} time. Incorrect time value [{time}]", LogTag.Client);
        else
            room.SetProperty(key, time);
    }
}
