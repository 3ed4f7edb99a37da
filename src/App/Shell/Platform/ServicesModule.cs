namespace Cairnfall.App.Shell;

/// <summary>The one place that chooses the stand-in for each outside service. Nothing leaves this computer.</summary>
public sealed class ServicesModule(StartOptions options, IAPConfig products) : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.BindValue(options).Shared();
        ChooseCloud();
        Choose<ISocialService>(new LocalSocialService { FailsToStart = options.Fails("social") });
        Choose<IHaptics>(new LocalHaptics());
        Choose<ICredentials>(new LocalCredentials());
        Choose<IAdvertService>(new LocalAdvertService { FailsToDisplay = options.Fails("advert") });
        Choose<IStore>(new LocalStore(products) { FailsToStart = options.Fails("store") });
        Choose<INotificationService>(new LocalNotificationService { FailsInForeground = options.Fails("notifications") });
    }

    private void ChooseCloud()
    {
        var database = new LocalRealtimeDatabase();
        Choose<ICloudBackend>(new LocalCloudBackend { Status = options.Fails("cloud") ? "UnavailableOther" : ICloudBackend.Available });
        Choose<IRemoteValues>(new LocalRemoteValues { FailsToActivate = options.Fails("remote") });
        Choose<IServerFunctions>(new LocalServerFunctions(database) { IsSilent = options.Fails("server") });
        Choose<IRealtimeDatabase>(database);
        Choose<ICloudAnalytics>(new EventDiary());
        Choose<ICrashReporter>(new LocalCrashReporter());
        Choose<IFileStorage>(new LocalFileStorage());
        Choose<IAuthentication>(new LocalAuthentication());
    }

    private void Choose<T>(T service) where T : class => injectionBinder.BindValue(service).Shared();
}
