using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Pauses a running match while the quit question is open. A match with another player goes on, and an earlier pause stays.
public sealed class PauseBehindQuitQuestionCommand : KelCommand
{
    [Inject] private readonly Window window = null!;
    [Inject] private readonly Game? game = null;

    public override void Execute()
    {
        if (window is not QuitGameWindow || !KelSimulation.GameExist || Show.Clock.Scale == 0
            || game?.GameSetup.MatchmakingModeId == MatchmakingModeId.Multiplayer)
            return;
        KelSimulation.PauseGame();
        window.OnHide += KelSimulation.UnpauseGame;
    }
}
