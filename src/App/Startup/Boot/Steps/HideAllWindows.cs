using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

public sealed class HideAllWindows : ILoadingGameStep
{
    [Inject] private readonly WindowModel windowModel = null!;

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        windowModel.HideAll();
        IsDone = true;
    }
}
