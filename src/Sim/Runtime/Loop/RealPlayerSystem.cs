namespace Cairnfall.Sim;

/// Makes a hero for every player whose record arrives.
public sealed class RealPlayerSystem : TickSystem, IPlayerDataSet
{
    public override void Update(Frame frame) { }

    /// A player that has a hero keeps it; later records are ignored.
    public void OnPlayerDataSet(Frame frame, PlayerSlot player)
    {
        if (frame.GetPlayerData<RuntimePlayer>(player) is not { } record || HasHero(frame, player))
            return;
        SimLog.Log(frame, $"Received player data from player with ref '{player}'.\nNumPlayerId:{record.heroSetup.playerId}");
        PrepareHeroForRealPlayer(frame, HeroFactory.CreateHero(frame, record.heroSetup), player);
    }

    /// A player counts as connected even when its hero could not be created.
    public static void PrepareHeroForRealPlayer(Frame frame, EntityHandle entity, PlayerSlot player)
    {
        frame.Set(entity, new RealPlayer { playerRef = player });
        frame.Set(entity, new RealPlayerInputProvider { playerRef = player });
        if (++frame.Global.realPlayersCount >= frame.RuntimeConfig.targetPlayerCount)
            frame.Events.AllPlayersConnected();
    }

    private static bool HasHero(Frame frame, PlayerSlot player)
    {
        foreach (var hero in frame.Each<RealPlayer>())
        {
            if (hero.Value.playerRef == player)
                return true;
        }
        return false;
    }
}
