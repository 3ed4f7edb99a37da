using Cairnfall.App.Save;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>The root context: what must work before anything else exists, and after a failed boot.</summary>
public sealed class FirstContext : KelContext<FirstContextInitializer>
{
    protected override void AddModules()
    {
        var view = (FirstContextView)View;
        Add(new ServicesModule(view.StartOptions, view.AbstractConfigs.OfType<IAPConfig>().Single()));
        Add(new ConfigModule(view.AbstractConfigs));
        Add<WindowModule>();
        Add<AnalyticsModule>();
        Add<SaveModule>();
        Add<AppLifeCycleModule>();
        Add<UniversalPopupModule>();
        Add<CoreUIModule>();
        Add<DevOptionsModule>();
        Add<BugReporterModule>();
        Add<AdsModule>();
    }
}

public sealed class FirstContextView : KelContextView<FirstContext>
{
    public required StartOptions StartOptions { get; init; }
    public required IReadOnlyList<AbstractConfig> AbstractConfigs { get; init; }
}

public sealed class FirstContextInitializer : IContextInitializer
{
    [Inject] private readonly IAnalyticsService analytics = null!;

    public void InitializeContext() => analytics.LogEvent(AnalyticsEvent.Create("AppStart"));
}

public sealed class CoreUIModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<KelButtonClickedSignal>().Shared();
}
