using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

public sealed class TargetFramerate : ILoadingGameStep
{
    private const int FramesPerSecond = 60;

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        Show.Log.Info($"Target framerate: {FramesPerSecond}");
        Show.Clock.FrameCap = FramesPerSecond;
        IsDone = true;
    }
}
