using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

public sealed class DispatchAppLoaded : ILoadingGameStep
{
    [Inject] private readonly GameLoadingCompletedSignal gameLoadingCompletedSignal = null!;

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        gameLoadingCompletedSignal.Dispatch();
        IsDone = true;
    }
}
