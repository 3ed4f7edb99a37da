using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>Hides the loading overlay after a reload. On a cold start the overlay's context does not exist yet.</summary>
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
