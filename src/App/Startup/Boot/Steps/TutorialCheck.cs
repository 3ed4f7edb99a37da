using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

public sealed class TutorialCheck : ILoadingGameStep
{
    [Inject] private readonly TutorialModel tutorialModel = null!;

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        data.TutorialGameAfterLoading = !tutorialModel.IsSecondGameCompleted;
        data.TutorialInProgress = !tutorialModel.AreAllTutorialsCompleted;
        Show.Log.Info($"TUTORIAL CHECK: crossStepData.gameMode: {data.TutorialGameAfterLoading}");
        IsDone = true;
    }
}
