using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;

namespace Cairnfall.App.Tutorial;

public sealed class TutorialFlowModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<TutorialFlowModel>();
        BindViewToMediator<TutorialContextDestroyer, TutorialContextDestroyerMediator>();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<GameLoadingCompletedSignal, UpdateFlowAfterCompletedLoadingCommand>();
        BindSignalToCommand<QuittingGameCompletedSignal, UpdateFlowAfterGameQuitCommand>();
        // The list of the first match ends with that match: won, lost or left.
        BindSignalToCommand<GameOverSignal, StopCheckpointsExecutionCommand>();
        BindSignalToCommand<ExitGameSignal, StopCheckpointsExecutionCommand>();
        BindSignalToCommand<GameOverSignal, UpdateFlowAfterGameOverCommand>();
        BindSignalToCommand<AllCheckpointsCompletedSignal, UpdateFlowAfterCompleteAllCheckpointsCommand>();
        BindSignalToCommand<WindowHiddenSignal, UpdateFlowAfterHiddenWindow>();
        BindSignalToCommand<StartNewGameSignal, StopMenuLessonCommand>();
        BindSignalToCommand<KelButtonClickedSignal, StopLostLessonCommand>();
    }
}
