using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// Waits for the loading screen to fade out.
public sealed class WaitForAnimation : TimeoutableStep, ILoadingGameStep
{
    [Inject] private readonly GameLoaderConfig gameLoaderConfig = null!;
    [Inject] private readonly HideGameLoaderSignal hideGameLoaderSignal = null!;

    private double runTime;

    public bool IsDone => Show.Clock.Now - runTime > gameLoaderConfig.FadeDuration;
    public override float MaxDuration => 10;

    public override void Run(CrossStepsData data)
    {
        base.Run(data);
        hideGameLoaderSignal.Dispatch();
        runTime = Show.Clock.Now;
    }
}
