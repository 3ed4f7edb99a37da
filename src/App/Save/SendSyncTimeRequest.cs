namespace Cairnfall.App;

public sealed class SendSyncTimeRequest : ILoadingGameStep
{
    public bool IsDone { get; private set; }
    public void Run(CrossStepsData data) => IsDone = true;
}
