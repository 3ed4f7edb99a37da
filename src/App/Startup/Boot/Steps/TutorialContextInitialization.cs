using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

public sealed class TutorialContextInitialization : AbstractContextInitialization
{
    protected override Template Context => gameLoaderConfig.TutorialGameContext;

    public override void Run(CrossStepsData data)
    {
        if (data.TutorialInProgress)
        {
            CreateUnlessThere<TutorialContextView>();
            return;
        }
        Skip();
        AppLog.Log("Skip this step because tutorial was finished .", LogTag.GameLoader);
    }
}
