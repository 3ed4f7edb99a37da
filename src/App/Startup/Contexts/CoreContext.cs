using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Robot;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;

namespace Cairnfall.App.Startup;

/// <summary>The context of the whole run, menu and matches. Commands of one signal run in the order of its modules.</summary>
public sealed class CoreContext : KelContext<CoreContextInitializer>
{
    protected override void AddModules()
    {
        Add(new AudioModule(((CoreContextView)View).AudioManager));
        Add<IAPModule>();
        Add<ApplicationFocusModule>();
        Add<AttributionModule>();
        Add<QuitGameModule>();
        Add<QuitGameViewModule>();
        Add<AsyncLoaderModule>();
        Add<LocalizationModule>();
        Add<LocalNotificationModule>();
        Add<TooltipModule>();
        Add<InfoTextModule>();
        Add<EnergyModule>();
        Add<EconomyModule>();
        Add<AudioImplementationModule>();
        Add<LocalNotificationsImplementationModule>();
        Add<GameLoaderModule_CoreContext>();
        Add<SettingsModule_CoreContext>();
        Add<QuestsModule>();
        Add<TrophiesModule>();
        Add<HeroModule>();
        Add<CrashReportModule>();
        Add<EventSystemModule>();
        Add<EquipmentModule>();
        Add<CoreGameplaySignalsModule>();
        Add<CoreMainMenuSignalsModule>();
        Add<MatchAnalyticsModule>();
        Add<GameModePickerModule>();
        Add<CoreTutorialModule>();
        Add<ThrowAwaySaveModule>();
        Add<WholeGameModule>();
    }
}

public sealed class CoreContextView : KelContextView<CoreContext>
{
    public required AudioManager AudioManager { get; init; }
}

public sealed class CoreContextInitializer : IContextInitializer
{
    [Inject] private readonly IAnalyticsService analytics = null!;

    public void InitializeContext() => analytics.LogEvent(AnalyticsEvent.Create("AppContextInitialized"));
}
