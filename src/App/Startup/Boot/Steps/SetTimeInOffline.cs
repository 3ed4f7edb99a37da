using Cairnfall.App.Save;

namespace Cairnfall.App.Startup;

/// The clock of this device is good enough until a server says otherwise.
public sealed class SetTimeInOffline : ILoadingGameStep
{
    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        ServerTime.UpdateTime(DateTime.Now);
        IsDone = true;
    }
}
