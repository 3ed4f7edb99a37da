using Cairnfall.App.Save;

namespace Cairnfall.App.Startup;

/// Boot step that sets ServerTime from the device's clock, until a server corrects it.
public sealed class SetTimeInOffline : ILoadingGameStep
{
    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        ServerTime.UpdateTime(DateTime.Now);
        IsDone = true;
    }
}
