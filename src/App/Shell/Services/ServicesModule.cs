namespace Cairnfall.App;

/// The one place that says who stands for the outside world. Nothing leaves this computer.
public sealed class ServicesModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<ISocialService, LocalSocialService>().Shared();
        injectionBinder.Bind<ICloudBackend, LocalCloudBackend>().Shared();
        injectionBinder.Bind<IRemoteValues, LocalRemoteValues>().Shared();
        injectionBinder.Bind<IServerFunctions, LocalServerFunctions>().Shared();
        injectionBinder.Bind<IHaptics, LocalHaptics>().Shared();
    }
}
