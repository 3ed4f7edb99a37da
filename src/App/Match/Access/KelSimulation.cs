using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// The door to the running match for everybody who draws it. Without a match it answers none, zero or false.
public static class KelSimulation
{
    public static bool GameExist => SimRunner.Default is not null;

    /// Commands are sent through it.
    public static SimGame? Game => SimRunner.Default?.Game;

    /// What is drawn.
    public static Frame? Frame => Game?.PredictedFrame;

    /// Final: whether a match is over is read here, or a guess could end it.
    public static Frame? VerifiedFrame => Game?.VerifiedFrame;

    public static GameModeId GameMode => Frame?.RuntimeConfig.CurrentGameMode ?? GameModeId.None;
    public static WorldPerkId WorldPerk => Frame?.Global.currentWorldPerk ?? WorldPerkId.None;

    /// In seconds.
    public static float SimulationTime => Frame?.Global.simulationTime.ToStage() ?? 0;

    public static bool IsGameOver => VerifiedFrame is { } frame && frame.Global.gameOver;
    public static bool IsGameWon => VerifiedFrame is { } frame && frame.Global.finishGameData.isWin;

    /// Everything stands still, also where there is no match.
    public static void PauseGame()
    {
        SendCommand(new ChangePauseStateCommand { gamePaused = true });
        Show.Clock.Scale = 0;
    }

    public static void UnpauseGame()
    {
        Show.Clock.Scale = 1;
        SendCommand(new ChangePauseStateCommand { gamePaused = false });
    }

    /// In the name of whoever plays on this machine.
    public static void SendCommand(PlayerCommand command)
    {
        if (Game is { LocalPlayers: [var player, ..] } game)
            game.SendCommand(player, command);
    }

    /// None until he has joined.
    public static EntityHandle? TryGetRealPlayerHero(string playerId)
    {
        if (Frame is not { } frame)
            return null;
        foreach (var hero in frame.Each<Hero>())
        {
            if (hero.Value.playerId.ToString() == playerId)
                return hero.Entity;
        }
        return null;
    }

    /// Whether the area lies in the last module of the map.
    public static bool IsLastLockedArea(int lockedAreaId)
    {
        if (Frame is not { } frame)
            return false;
        var modules = frame.RuntimeConfig.proceduralMap.ModulesCount;
        if (frame.JexResolveDictionary(frame.Global.lockedAreas).TryGet(lockedAreaId, out var area))
            return area.globalModuleIndex + 1 == modules;
        AppLog.LogError($"There is no locked area with id {lockedAreaId} in Global.\nLastModuleIndex:{modules - 1}");
        return false;
    }
}
