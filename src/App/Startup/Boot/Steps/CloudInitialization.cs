using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

public sealed class CloudInitialization : ILoadingGameStep
{
    [Inject] private readonly ICloudBackend cloud = null!;

    public bool IsDone { get; private set; }
    public bool IsFailed { get; private set; }

    public void Run(CrossStepsData data)
    {
        if (cloud.ProjectId is not null)
        {
            AppLog.Log("Step is skipped. Cloud already initialized.", LogTag.GameLoader);
            IsDone = true;
            return;
        }
        AppLog.Log("Start cloud initialization.", LogTag.GameLoader);
        cloud.CheckDependencies(Answer);
    }

    private void Answer(string status)
    {
        if (status != ICloudBackend.Available)
        {
            AppLog.LogError($"Could not resolve all Cloud dependencies: {status}", LogTag.GameLoader);
            IsFailed = true;
            return;
        }
        CloudRefs.Database!.IsPersistent = true;
        AppLog.Log($"Cloud initialization succeed. Default Project Id: {cloud.ProjectId}", LogTag.GameLoader);
        IsDone = true;
    }
}
