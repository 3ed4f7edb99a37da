/*
 * Passes the server's configuration on through AppServerConfigChangedSignal.
 * SetServerRemoteDBConfigs dispatches the configuration it is given and then listens to the
 * database, where HandleValueChanged dispatches each later value that can be read. The module
 * binds model and signal as shared and calls Initialize, which ties the end of listening to the
 * reload signal.
 */
using System.Text.Json;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public sealed class AppServerConfigChangedSignal : KelSignal<AppServerConfig>;

/// <summary>Announces the server's configuration from the log-in, and from then on every change of it in the database.</summary>
public sealed class AppSeverConfigModel(AppServerConfigChangedSignal changedSignal, ReloadAppSignal reloadAppSignal) : IDisposable
{
    /// <summary>
    /// Null while nothing is listened to; otherwise it ends the current listening.
    /// </summary>
    private Action? stopListening;

    public void Initialize() => reloadAppSignal.AddListener(Unsubscribe);

    public void SetServerRemoteDBConfigs(AppServerConfig config)
    {
        changedSignal.Dispatch(config);
        // Ends earlier listening first, so that a second call does not leave two listeners
        // dispatching the same change.
        Unsubscribe();
        if (AppConfigDatabaseAPI.GetReference() is { } reference)
            stopListening = CloudRefs.Database!.Listen(reference, HandleValueChanged);
    }

    public void Dispose()
    {
        reloadAppSignal.RemoveListener(Unsubscribe);
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        stopListening?.Invoke();
        stopListening = null;
    }

    private void HandleValueChanged(ValueChangedEventArgs args)
    {
        try
        {
            // An absent value dispatches nothing, and one that is not valid JSON is only logged;
            // listening goes on in both cases.
            if (Json.Read<AppServerConfig>(args.Snapshot?.RawJson) is { } config)
                changedSignal.Dispatch(config);
        }
        catch (JsonException exception)
        {
            AppLog.LogError($"Query task callback. Exception during parse json to object.{exception}", LogTag.Database);
        }
    }
}

public sealed class AppServerConfigModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<AppSeverConfigModel>().Shared();
        injectionBinder.Bind<AppServerConfigChangedSignal>().Shared();
    }

    public override void Initialize() => GetInstance<AppSeverConfigModel>().Initialize();
}
