using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// How far the boot has come. Within a step the bar runs ahead on time alone.
public sealed class GameLoaderProgressBarView : KelView
{
    /// Seconds that a step without a limit seems to take.
    private const float UsualDuration = 10;

    private int currentStepIndex;
    private float currentStepMaxDuration;
    private double? currentStepStartTime;

    public required Slider ProgressBar { get; init; }

    public int AllStepsCount { get; set; }

    /// A step that is tried again changes nothing.
    public void BeginStep(int index, float maxDuration)
    {
        if (index <= currentStepIndex)
            return;
        (currentStepIndex, currentStepMaxDuration, currentStepStartTime) = (index, maxDuration, Show.Clock.Unscaled);
    }

    protected override void OnUpdate()
    {
        var share = 1f / Math.Max(1, AllStepsCount - 1);
        ProgressBar.Value = (currentStepIndex + StepProgress) * share;
        ProgressBar.Label?.Text = $"{MathF.Round(ProgressBar.Value * 100)}%";
    }

    private float StepProgress
    {
        get
        {
            var elapsed = currentStepStartTime is { } start ? Show.Clock.Unscaled - start : 0;
            return (float)Math.Clamp(elapsed / (currentStepMaxDuration > 0 ? currentStepMaxDuration : UsualDuration), 0, 1);
        }
    }
}

public sealed class GameLoaderProgressBarMediator : KelMediator<GameLoaderProgressBarView>
{
    [Inject] private readonly GameLoaderModel gameLoaderModel = null!;
    [Inject] private readonly GameLoadingStepStartedSignal gameLoadingStepStartedSignal = null!;
    [Inject] private readonly HideGameLoaderSignal hideGameLoaderSignal = null!;

    public override void OnRegister()
    {
        view.AllStepsCount = gameLoaderModel.StepsCount;
        view.BeginStep(gameLoaderModel.CurrentStepIndex, gameLoaderModel.MaxStepDuration);
        gameLoadingStepStartedSignal.AddListener(view.BeginStep, this);
        hideGameLoaderSignal.AddListener(FillToTheEnd, this);
    }

    private void FillToTheEnd() => view.BeginStep(view.AllStepsCount, gameLoaderModel.MaxStepDuration);
}
