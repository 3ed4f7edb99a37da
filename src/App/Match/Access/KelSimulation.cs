using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Static access to the running match for views. Without a match its members return null, zero or false.</summary>
public static class KelSimulation
{
    public static bool GameExist => SimRunner.Default is not null;

    /// <summary>The running match, to which the players' commands are sent.</summary>
    public static SimGame? Game => SimRunner.Default?.Game;

    /// <summary>The frame that views draw.</summary>
    public static Frame? Frame => PredictedFrame;

    /// <summary>The newest tick, whose input may not be confirmed yet.</summary>
    public static Frame? PredictedFrame => Game?.PredictedFrame;

    /// <summary>The last verified frame. Read the end of a match here: a prediction may be rolled back.</summary>
    public static Frame? VerifiedFrame => Game?.VerifiedFrame;

    public static GameModeId GameMode => Frame?.RuntimeConfig.CurrentGameMode ?? GameModeId.None;
    public static WorldPerkId WorldPerk => Frame?.Global.currentWorldPerk ?? WorldPerkId.None;

    /// <summary>In seconds.</summary>
    public static float SimulationTime => Frame?.Global.simulationTime.ToStage() ?? 0;

    public static bool IsGameOver => VerifiedFrame is { } frame && frame.Global.gameOver;
    public static bool IsGameWon => VerifiedFrame is { } frame && frame.Global.finishGameData.isWin;

    /// <summary>Pauses the match, if there is one, and sets the time scale to 0. A match with another player is never paused.</summary>
    public static void PauseGame()
    {
        if (Game is { IsShared: true })
            return;
        SendCommand(new ChangePauseStateCommand { gamePaused = true });
        Show.Clock.Scale = 0;
    }

    public static void UnpauseGame()
    {
        Show.Clock.Scale = 1;
        if (Game is { IsShared: false })
            SendCommand(new ChangePauseStateCommand { gamePaused = false });
    }

    /// <summary>Sends the command as the local player.</summary>
    public static void SendCommand(PlayerCommand command)
    {
        if (Game is { LocalPlayers: [var player, ..] } game)
            game.SendCommand(player, command);
    }

    /// <summary>Whether the area lies in the last module of the map.</summary>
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
