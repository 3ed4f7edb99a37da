using Cairnfall.App.Save;
using Cairnfall.Rooms;
using static Cairnfall.App.Match.RoomKeys;

namespace Cairnfall.App.Match;

/// <summary>What every client does in a room, the master included: it keeps the player count by which the lobby finds open rooms.</summary>
public sealed class SlaveClientLogic : AbstractClientLogic
{
    private readonly DateTime creationTime = ServerTime.Now;

    public SlaveClientLogic(RoomSession session) : base(session) => RefuseFinishedMatch();

    public TimeSpan TimeSpendInLobby => ServerTime.Now - creationTime;

    public static bool IsGameOver(IReadOnlyProperties? properties) => Find<bool>(properties, IS_GAME_OVER) == true;

    public override void OnPlayerEnteredRoom(RoomPlayer player)
    {
        if (CurrentRoom is { IsOpen: true })
            UpdatePlayersCountProperty();
    }

    public override void OnRoomPropertiesUpdate(IReadOnlyProperties changed) => RefuseFinishedMatch();

    /// <summary>The server compares the old value, so that of several clients that write the count only the first has an effect.</summary>
    public void UpdatePlayersCountProperty()
    {
        if (GetPlayersCountProperty() is { } old)
            CurrentRoom!.SetProperty(PLAYER_COUNT_KEY, PlayersCount, expected: old);
    }

    public bool TryingToReconnectButGameIsOver()
        => Session.Settings.Reconnect && !RoomSession.IsSimulationStarted && IsGameOver(CurrentRoom?.Properties);

    private void RefuseFinishedMatch()
    {
        if (TryingToReconnectButGameIsOver())
            Session.ChangeSessionStatus(SessionStatus.Error_ReconnectImpossible);
    }
}
