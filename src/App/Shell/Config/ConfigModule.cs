namespace Cairnfall.App.Shell;

/// <summary>Binds every config under its class.</summary>
public sealed class ConfigModule(IReadOnlyList<AbstractConfig> abstractConfigs) : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<ConfigModel>().Shared();
        injectionBinder.Bind<IRemoteConfigService, CloudRemoteConfigService>().Shared();
        injectionBinder.Bind<ConfigChangedSignal>().Shared();
    }

    public override void Initialize()
    {
        var model = GetInstance<ConfigModel>();
        model.Init(abstractConfigs);
        foreach (var config in model.GetAllConfigs())
            injectionBinder.BindValue(config.GetType(), config).Shared();
    }
}
