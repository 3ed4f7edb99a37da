using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>Asks the server for the time and does not wait. Without an answer the device's clock stays in force.</summary>
public sealed class SendSyncTimeRequest : ILoadingGameStep, IAsyncLoadingStep
{
    [Inject] private readonly IAnalyticsService analytics = null!;

    private readonly IntPP invokeCount = new("SendSyncTimeRequest.invokeCount", defaultValue: 0);
    private readonly BoolPP firstAppStartWithInternet = new("SendSyncTimeRequest.firstAppStartWithInternet", defaultValue: false);
    private readonly SyncTimeFunction request = new();

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        invokeCount.Value++;
        request.SendRequest(_ => HandleResponse(data), onError: null);
        IsDone = true;
    }

    public void Terminate() => request.Cancel();

    private void HandleResponse(CrossStepsData data)
    {
        data.TimeSyncCompletedSuccessfully = true;
        if (invokeCount != 1)
            return;
        analytics.LogEvent(AnalyticsEvent.Create("FirstAppStartWithInternet"));
        firstAppStartWithInternet.Value = true;
    }
}
