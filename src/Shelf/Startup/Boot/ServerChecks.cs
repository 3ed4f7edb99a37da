using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Holds the loading screen for good when the server no longer supports this version.</summary>
public sealed class AppVersionCheck : ILoadingGameStep
{
    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        IsDone = data.IsAppSupported;
        AppLog.Log($"Application is in {(IsDone ? "" : "not ")}supported version {Show.Device.Version}.", LogTag.GameLoader);
    }
}

/// <summary>Holds the loading screen during maintenance; the maintenance popup leads to a reload.</summary>
public sealed class MaintenanceCheck : ILoadingGameStep
{
    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        IsDone = !data.IsMaintenanceActive;
        AppLog.Log(IsDone ? "Maintenance Mode OFF." : "You shall not pass! Maintenance Mode is on.", LogTag.GameLoader);
    }
}

/// <summary>Waits for the server's time, except for a player in the first tutorial.</summary>
public sealed class CheckTimeSyncResult : TimeoutableStep, ILoadingGameStep
{
    [Inject] private readonly TutorialModel tutorialModel = null!;

    private CrossStepsData data = null!;

    public override float MaxDuration => 5;
    public bool IsDone => !tutorialModel.IsFirstTutorialCompleted || data.TimeSyncCompletedSuccessfully;

    public override void Run(CrossStepsData crossStepsData)
    {
        base.Run(crossStepsData);
        data = crossStepsData;
    }
}

public sealed class ActivateConnectionCheck : TimeoutableStep, ILoadingGameStep
{
    [Inject] private readonly ConnectionMonitoringModel monitor = null!;

    public override float MaxDuration => 5;
    public bool IsDone { get; private set; }

    public override void Run(CrossStepsData data)
    {
        base.Run(data);
        monitor.Activate();
        AppLog.Log("Connection monitor model is activated.", LogTag.GameLoader);
        IsDone = true;
    }
}
