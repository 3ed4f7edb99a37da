namespace Cairnfall.App.Shell;

/// Chooses the implementation of each outside service. All are local: nothing leaves this computer.
public sealed class ServicesModule(StartOptions options) : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.BindValue(options).Shared();
        Choose<ISocialService>(new LocalSocialService { FailsToStart = options.Fails("social") });
        Choose<ICloudBackend>(new LocalCloudBackend { Status = options.Fails("cloud") ? "UnavailableOther" : ICloudBackend.Available });
        Choose<IRemoteValues>(new LocalRemoteValues { FailsToActivate = options.Fails("remote") });
        Choose<IServerFunctions>(new LocalServerFunctions { IsSilent = options.Fails("server") });
        Choose<IHaptics>(new LocalHaptics());
        Choose<IAdvertService>(new LocalAdvertService { FailsToDisplay = options.Fails("advert") });
        Choose<IStore>(new LocalStore { FailsToStart = options.Fails("store") });
        Choose<INotificationService>(new LocalNotificationService { FailsInForeground = options.Fails("notifications") });
    }

    private void Choose<T>(T service) where T : class => injectionBinder.BindValue(service).Shared();
}
