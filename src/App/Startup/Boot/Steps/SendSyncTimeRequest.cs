namespace Cairnfall.App.Startup;

/// No server is asked yet: the clock of this device stays in force.
public sealed class SendSyncTimeRequest : ILoadingGameStep
{
    public bool IsDone { get; private set; }
    public void Run(CrossStepsData data) => IsDone = true;
}
