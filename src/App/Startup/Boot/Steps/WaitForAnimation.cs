using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Waits for the loading screen to fade out: before a match to the match's loading overlay, never to the menu.</summary>
public sealed class WaitForAnimation : TimeoutableStep, ILoadingGameStep
{
    [Inject] private readonly GameLoaderConfig gameLoaderConfig = null!;
    [Inject] private readonly HideGameLoaderSignal hideGameLoaderSignal = null!;
    [Inject] private readonly ShowAsyncLoaderSignal showAsyncLoaderSignal = null!;
    [Inject] private readonly StartOptions startOptions = null!;

    private double runTime;

    public bool IsDone => Show.Clock.Now - runTime > gameLoaderConfig.FadeDuration;
    public override float MaxDuration => 10;

    public override void Run(CrossStepsData data)
    {
        base.Run(data);
        if (startOptions.SkipsMenu)
            showAsyncLoaderSignal.Dispatch(AsyncLoaderSource.StartGame);
        hideGameLoaderSignal.Dispatch();
        runTime = Show.Clock.Now;
    }
}
