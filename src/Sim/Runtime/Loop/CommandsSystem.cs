namespace Cairnfall.Sim;

/// <summary>Executes the players' commands. It is the only system that can end a pause.</summary>
public sealed class CommandsSystem : TickSystem, IPlayerLeft
{
    public override bool RunsInPause => true;

    public override void Update(Frame frame)
    {
        for (var player = 0; player < frame.Match.PlayerCount; player++)
        {
            if (frame.GetPlayerCommand(player) is not KelSimulationCommand command)
                continue;
            if (IsAlone(frame, player) || command.IsAllowedInCompany(frame, player))
                command.Execute(frame, player);
            else
                SimLog.LogError(frame, $"{command.GetType().Name} of {new PlayerSlot(player)} is refused.");
        }
        if (frame.IsPaused && !IsAlone(frame, frame.Global.pausingPlayer.Index)
            && ++frame.Global.ticksPausedInCompany >= ChangePauseStateCommand.LongestInCompany)
            frame.EnableAllSystem();
    }

    public void OnPlayerLeft(Frame frame, PlayerSlot player)
    {
        if (frame.IsPaused && frame.Global.pausingPlayer == player)
            frame.EnableAllSystem();
    }

    /// <summary>A solo player, or a host whose guest has no hero yet, cannot spoil another player's match.</summary>
    private static bool IsAlone(Frame frame, int player) => player == 0 && frame.Global.realPlayersCount <= 1
        && (frame.Global.realPlayersCount == 0 || RealPlayer.FindHero(frame, new PlayerSlot(player)).IsValid);
}
