namespace Cairnfall.App.Shell;

/// <summary>
/// Hands out the cloud's services to static clients. Each is looked up on every access; all are null until the boot has
/// initialised the cloud, except the server functions.
/// </summary>
public static class CloudRefs
{
    public static ICloudBackend? App => Find<ICloudBackend>() is { ProjectId: not null } app ? app : null;
    public static IAuthentication? Auth => OfApp<IAuthentication>();
    public static IRealtimeDatabase? Database => OfApp<IRealtimeDatabase>();
    public static IFileStorage? Storage => OfApp<IFileStorage>();
    public static IRemoteValues? RemoteConfig => OfApp<IRemoteValues>();

    public static IServerFunctions Functions
        => Find<IServerFunctions>() ?? throw new InvalidOperationException("The root context has not started.");

    public static CloudConfig Config => Find<CloudConfig>() ?? new CloudConfig();

    private static T? OfApp<T>() where T : class => App is null ? null : Find<T>();
    private static T? Find<T>() where T : class => PerShow<ContextTree>.Current.FindShared(typeof(T))?.Get() as T;
}

/// <summary>The addresses of a deployment. The stand-ins need none, so they are empty.</summary>
public sealed class CloudConfig : AbstractConfig
{
    /// <summary>The HTTPS base address of the server functions, ending in "/".</summary>
    public string FunctionsAddress { get; init; } = "";

    /// <summary>The HTTPS address under which a developer browses the database, ending in "/". Bug reports link to it.</summary>
    public string DatabaseAddress { get; init; } = "";
}
