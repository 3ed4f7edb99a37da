using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// Keeps the host's room open for a friend until a human stands in the start's altar.
public sealed class OpenRoomModel : IDisposable
{
    private const string GoneOn = "Your friend has gone on without you.";

    [Inject] private readonly Game game = null!;

    private bool hasFriendEntered, hasFriendsHeroCome;

    /// True on the host until the friend's hero is there, or can no longer come: a room takes no second guest after the first.
    public bool IsWaitingForFriend => game is NetworkGame { IsMaster: true, IsRoomOpen: true, Client.Room: { } room }
        && !hasFriendsHeroCome && (room.PlayerCount > 1 || !hasFriendEntered);

    public void Initialize()
    {
        if (game is NetworkGame shared)
            SimRunner.Callbacks.Subscribe<GameViewUpdated>(this, update => Watch(shared, update.Game));
    }

    public void Dispose() => SimRunner.Callbacks.Unsubscribe(this);

    /// Reads the verified frame, since closing the room cannot be rolled back.
    private void Watch(NetworkGame shared, SimGame running)
    {
        if (shared is not { IsMaster: true, IsRoomOpen: true, Client.Room: { } room })
            return;
        var frame = running.VerifiedFrame;
        hasFriendEntered |= room.Properties.TryGet<int>(RoomKeys.PLAYER_COUNT_KEY, out var count) && count > 1;
        var hasSetOut = HasFightBegun(frame);
        foreach (var (hero, player) in frame.Each<RealPlayer>())
        {
            hasFriendsHeroCome |= player.Value.playerRef != running.LocalPlayers[0];
            hasSetOut |= frame.TryGet<HeroPerksComponent>(hero, out var perks)
                && (perks.Value.activeRandomizerRef.IsValid || perks.Value.HasVisitedAnyPerkRandomizers(frame));
        }
        if (!hasSetOut)
            return;
        shared.CloseRoom();
        if (!hasFriendsHeroCome && room.Players.FirstOrDefault(static player => !player.IsLocal) is { } late)
            room.Drop(late, GoneOn);
    }

    /// For maps that begin without an altar.
    private static bool HasFightBegun(Frame frame)
    {
        foreach (var area in frame.JexResolveDictionary(frame.Global.lockedAreas))
        {
            if (area.Value.state != LockedAreaState.PreInitialDelayFight)
                return true;
        }
        return frame.Global.gameOver;
    }
}
