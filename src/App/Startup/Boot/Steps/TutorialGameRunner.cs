using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.Startup;

/// <summary>Starts a new player's tutorial match; done when its simulation runs.</summary>
public sealed class TutorialGameRunner : TimeoutableStep, ILoadingGameStep
{
    [Inject] private readonly GameModePickerModel gameModePickerModel = null!;
    [Inject] private readonly StartNewGameSignal startNewGameSignal = null!;

    public bool IsDone { get; private set; }
    public override float MaxDuration => 20;

    public override void Run(CrossStepsData data)
    {
        base.Run(data);
        if (!data.TutorialGameAfterLoading)
        {
            AppLog.Log("Step is skipped. First tutorial game was finished.", LogTag.GameLoader);
            IsDone = true;
            return;
        }
        AppLog.Log("Running tutorial game.", LogTag.GameLoader);
        data.TutorialGameSetup = gameModePickerModel.PrepareGameSetup();
        if (data.TutorialGameSetup is null)
            return;
        SimRunner.Callbacks.Subscribe<GameStarted>(this, _ => Finish());
        startNewGameSignal.Dispatch(data.TutorialGameSetup);
    }

    public void Terminate() => SimRunner.Callbacks.Unsubscribe(this);

    private void Finish()
    {
        SimRunner.Callbacks.Unsubscribe(this);
        IsDone = true;
    }
}
