using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>Pays a match that is left before its game over, if it is already decided or an endless run past its first fight.</summary>
public sealed class PayLeftMatchCommand(SimulationSignalsAdapter simulationSignalsAdapter) : KelCommand
{
    /// <summary>Enough to end a pause, to decline the revive and to let the game mode decide.</summary>
    private const int LastTicks = 5;

    public override void Execute()
    {
        if (KelSimulation.Game is { IsShared: false } game && game.VerifiedFrame.Global.heroWaitingForRevival)
            DeclineRevive(game);
        if (!simulationSignalsAdapter.TryEndDecided())
            simulationSignalsAdapter.TryEndEndlessRun();
    }

    /// <summary>The match still waits for the answer to its revive offer, which a player who leaves never gives.</summary>
    private static void DeclineRevive(SimGame game)
    {
        KelSimulation.UnpauseGame();
        KelSimulation.SendCommand(new HeroReviveTimedOutCommand());
        for (var i = 0; i < LastTicks; i++)
            game.Tick();
    }
}

/// <summary>Saves what the match has paid before the program ends.</summary>
public sealed class SavePaymentOnQuitCommand(Game game, TutorialModel tutorialModel, PlayerSaveModel playerSaveModel) : KelCommand
{
    public override void Execute()
    {
        if (game.Result is not { } result)
            return;
        // The lessons store a victory in the next frame, and keep the save locked until then.
        if (result.IsWin)
            tutorialModel.UnlockSave();
        playerSaveModel.ForceSave();
    }
}
