using Cairnfall.App.Save;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// Back from a won match, once the tutorial is over, the game may ask for a rating.
public sealed class TryShowRaterPopUpCommand : KelCommand
{
    [Inject] private readonly RaterModel raterModel = null!;
    [Inject] private readonly TutorialModel tutorialModel = null!;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly LocalPlayerSaveModel localPlayerSaveModel = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;
    [Inject] private readonly StartOptions startOptions = null!;

    public override void Execute()
    {
        if (startOptions.RepeatsMatch)
            return;
        if (playerSaveModel.CurrentStage > trophiesModel.GetTutorialTrophiesTierConfigList().Count
            && tutorialModel is { AreAllTutorialsCompleted: true, IsCheckpointManagerRunning: false } && localPlayerSaveModel.IsLastGameWon)
            raterModel.TryShowRater();
    }
}
