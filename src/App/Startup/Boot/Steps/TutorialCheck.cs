using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

public sealed class TutorialCheck : ILoadingGameStep
{
    [Inject] private readonly TutorialModel tutorialModel = null!;
    [Inject] private readonly StartOptions startOptions = null!;

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        var isSkipped = startOptions.SkipsMenu;
        data.TutorialGameAfterLoading = !isSkipped && !tutorialModel.IsSecondGameCompleted;
        data.TutorialInProgress = !isSkipped && !tutorialModel.AreAllTutorialsCompleted;
        Show.Log.Info($"TUTORIAL CHECK: crossStepData.gameMode: {data.TutorialGameAfterLoading}");
        IsDone = true;
    }
}
