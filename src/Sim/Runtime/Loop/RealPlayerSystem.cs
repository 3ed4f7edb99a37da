namespace Cairnfall.Sim;

/// Makes a hero for every player whose record arrives.
public sealed class RealPlayerSystem : TickSystem, IPlayerDataSet
{
    public override void Update(Frame frame) { }

    /// Who has a hero keeps it, whatever arrives later.
    public void OnPlayerDataSet(Frame frame, PlayerSlot player)
    {
        if (frame.GetPlayerData<RuntimePlayer>(player) is not { } record || HasHero(frame, player))
            return;
        SimLog.Log(frame, $"Received player data from player with ref '{player}'.\nNumPlayerId:{record.heroSetup.playerId}");
        PrepareHeroForRealPlayer(frame, HeroFactory.CreateHero(frame, record.heroSetup), player);
    }

    /// Also a player whose hero found no place counts as connected.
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
