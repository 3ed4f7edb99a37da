using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Save.TutorialStep;
using static Cairnfall.App.Tutorial.EventSource;

namespace Cairnfall.App.Tutorial;

/// What made the flow run. GameOver is a won match.
public enum EventSource { None, LoadingCompleted, GameOver, GameQuit, AllCheckpointsCompleted, WindowHidden, AppReload }

/// The tutorial's state machine: the saved step and an event decide on the next step, list of checkpoints or match.
public sealed class TutorialFlowModel : IDisposable
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly LocalPlayerSaveModel localPlayerSaveModel = null!;
    [Inject] private readonly TutorialCheckpointManagerModel tutorialCheckpointManagerModel = null!;
    [Inject] private readonly GameModePickerModel gameModePickerModel = null!;
    [Inject] private readonly StartNewGameSignal startNewGameSignal = null!;
    [Inject] private readonly TutorialModel tutorialModel = null!;

    private CancellationTokenSource? cancellationToken;

    /// A newer update cancels one that still waits for its frame.
    public void UpdateFlow(EventSource eventSource)
    {
        Cancel();
        cancellationToken = new CancellationTokenSource();
        AsyncUpdateFlow(eventSource, cancellationToken.Token).Forget();
    }

    public void Cancel()
    {
        cancellationToken?.Cancel();
        cancellationToken?.Dispose();
        cancellationToken = null;
    }

    public void Dispose() => Cancel();

    private async Task AsyncUpdateFlow(EventSource eventSource, CancellationToken token)
    {
        TutorialModel.Log(this, $"Update tutorial flow TutorialStep:{playerSaveModel.TutorialStep} eventSource:{eventSource}");
        switch (playerSaveModel.TutorialStep, eventSource)
        {
            case (TutorialStep.None, LoadingCompleted):
                Start(TutorialCheckpointsOrder.FirstGameCheckpoints());
                break;
            case (TutorialStep.None, GameOver):
                SwitchState(FirstGameCompleted);
                break;
            case (FirstGameCompleted, GameQuit):
                StartNextMatch();
                break;
            case (FirstGameCompleted, GameOver):
                SwitchState(SecondGameCompleted);
                break;
        }
        await Task.CompletedTask;
    }

    private void Start(Func<ITutorialCheckpoint>[] checkpoints) => tutorialCheckpointManagerModel.StartExecuteSteps(checkpoints);

    private void StartNextMatch()
    {
        if (gameModePickerModel.PrepareGameSetup() is { } setup)
            startNewGameSignal.Dispatch(setup);
    }

    /// The write waits a frame, so that it includes the rewards that later commands of the same signal pay.
    private void SwitchState(TutorialStep step)
    {
        TutorialModel.Log(this, $"NEW TUTORIAL STATE:{step}");
        playerSaveModel.TutorialStep = step;
        SaveWithDelay().Forget();
    }

    private async Task SaveWithDelay()
    {
        await Show.Tasks.NextFrame();
        SaveAndLock();
    }

    private void SaveAndLock()
    {
        tutorialModel.UnlockSave();
        playerSaveModel.ForceSave();
        localPlayerSaveModel.ForceSave();
        tutorialModel.LockSave();
    }
}
