using Cairnfall.App.Shell;
using Cairnfall.App.Startup;

namespace Cairnfall.Shelf;

public sealed class ActivateMaintenanceSignal : KelSignal;

/// <summary>Stops the game once when the server announces maintenance, soft or hard, until the application is reloaded.</summary>
public sealed class MaintenanceModel(AppServerConfigChangedSignal changedSignal, ReloadAppSignal reloadAppSignal,
    ActivateMaintenanceSignal activateMaintenanceSignal) : IDisposable
{
    private MaintenanceModeData maintenanceDataCache;

    public bool IsMaintenanceActive { get; private set; }

    public void Initialize()
    {
        changedSignal.AddListener(HandleConfigChanged);
        reloadAppSignal.AddListener(Reset);
    }

    public void Dispose()
    {
        changedSignal.RemoveListener(HandleConfigChanged);
        reloadAppSignal.RemoveListener(Reset);
    }

    private void HandleConfigChanged(AppServerConfig config)
    {
        if (config.MaintenanceMode == maintenanceDataCache)
            return;
        maintenanceDataCache = config.MaintenanceMode;
        if (!maintenanceDataCache.IsMaintenanceActive || IsMaintenanceActive)
            return;
        AppLog.Log($"Activate {(maintenanceDataCache.IsHardMode ? "hard" : "soft")} maintenance mode.", LogTag.RemoteDBConfig);
        activateMaintenanceSignal.Dispatch();
        IsMaintenanceActive = true;
    }

    private void Reset()
    {
        maintenanceDataCache = default;
        IsMaintenanceActive = false;
    }
}

public sealed class ActivateMaintenanceCommand(UniversalPopupModel universalPopupModel, ReloadAppSignal reloadAppSignal) : KelCommand
{
    public override void Execute() => universalPopupModel.ShowUniversalPopup(new UniversalPopupSettings
    {
        Title = "Maintenance",
        Message = "We are having a short maintenance break\nbut servers will be back shortly.\nSorry for the inconvenience.",
        ButtonText = "Retry",
        ClickAction = reloadAppSignal.Dispatch,
        SortingOrder = UniversalPopupSettings.FailureOrder,
    });
}

/// <summary>Needs AppServerConfigModule.</summary>
public sealed class MaintenanceModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<MaintenanceModel>().Shared();

    public override void BindCommands() => BindSignalToCommand<ActivateMaintenanceSignal, ActivateMaintenanceCommand>();

    public override void Initialize() => GetInstance<MaintenanceModel>().Initialize();
}
