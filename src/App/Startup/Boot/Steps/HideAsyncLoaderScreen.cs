using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// The overlay of a reload has done its work. On a cold start there is none: its context comes later.
public sealed class HideAsyncLoaderScreen : ILoadingGameStep
{
    [Inject] private readonly HideAsyncLoaderSignal? hideAsyncLoaderSignal = null;

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        hideAsyncLoaderSignal?.Dispatch(AsyncLoaderSource.AppReload);
        IsDone = true;
    }
}
