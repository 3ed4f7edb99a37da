using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// Base of the commands that turn a signal of the application into an update of the flow.
public abstract class TutorialCommand : KelCommand
{
    [Inject] private readonly TutorialFlowModel tutorialFlowModel = null!;

    protected abstract EventSource EventSource { get; }

    public override void Execute() => tutorialFlowModel.UpdateFlow(EventSource);
}

public sealed class UpdateFlowAfterCompletedLoadingCommand : TutorialCommand
{
    protected override EventSource EventSource => EventSource.LoadingCompleted;
}

public sealed class UpdateFlowAfterGameOverCommand : TutorialCommand
{
    [Inject] private readonly GameOverData gameOverData = null!;

    protected override EventSource EventSource => EventSource.GameOver;

    public override void Execute()
    {
        if (gameOverData.IsWin)
            base.Execute();
    }
}

public sealed class UpdateFlowAfterGameQuitCommand : TutorialCommand
{
    [Inject] private readonly ExitGameSignalData exitGameSignalData = null!;

    protected override EventSource EventSource => exitGameSignalData.AppReload ? EventSource.AppReload : EventSource.GameQuit;
}

public sealed class UpdateFlowAfterCompleteAllCheckpointsCommand : TutorialCommand
{
    protected override EventSource EventSource => EventSource.AllCheckpointsCompleted;
}

public sealed class UpdateFlowAfterHiddenWindow : TutorialCommand
{
    protected override EventSource EventSource => EventSource.WindowHidden;
}

/// A menu lesson does not outlast the menu, and neither does the save lock of wearing or merging.
public sealed class StopMenuLessonCommand : KelCommand
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly TutorialModel tutorialModel = null!;
    [Inject] private readonly StopCheckpointsExecutionSignal stopCheckpointsExecutionSignal = null!;

    public override void Execute()
    {
        // The lesson before the third match ends by itself with this very click.
        if (tutorialModel.IsCheckpointManagerRunning && playerSaveModel.TutorialStep != TutorialStep.HeroUpgraded)
            stopCheckpointsExecutionSignal.Dispatch();
    }
}

/// Stops a lesson that has lost its button at the next click, so that the player does not play on under its save lock. Wearing and
/// merging begin again at the main menu.
public sealed class StopLostLessonCommand : KelCommand
{
    [Inject] private readonly TutorialCheckpointManagerModel tutorialCheckpointManagerModel = null!;
    [Inject] private readonly TutorialModel tutorialModel = null!;
    [Inject] private readonly StopCheckpointsExecutionSignal stopCheckpointsExecutionSignal = null!;

    public override void Execute()
    {
        if (tutorialModel.IsFirstTutorialCompleted
            && tutorialCheckpointManagerModel.RunningCheckpoint is MenuTutorialCPListener { HasLostItsButton: true })
            stopCheckpointsExecutionSignal.Dispatch();
    }
}
