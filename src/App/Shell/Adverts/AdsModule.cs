namespace Cairnfall.App.Shell;

public sealed class AdsModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<TryShowAdSignal>().Shared();
        injectionBinder.Bind<AdShownSignal>().Shared();
        injectionBinder.Bind<AdCompleteSignal>().Shared();
        injectionBinder.Bind<AdsRemovedSignal>().Shared();
        injectionBinder.Bind<BannerConfiguredSignal>().Shared();
        injectionBinder.Bind<IAdsModel, AdsModel>().Shared();
        injectionBinder.Bind<IAdsProviderService, AdsProviderService>().Shared();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<TryShowAdSignal, TryShowAdAnalyticsCommand>();
        BindSignalToCommand<AdShownSignal, AdShownCommand>();
        BindSignalToCommand<AdCompleteSignal, AdCompletedCommand>();
        BindSignalToCommand<BannerConfiguredSignal, BannerConfiguredCommand>();
    }

    public override void Initialize()
    {
        GetInstance<IAdsModel>().Init();
        GetInstance<IAdsProviderService>().Init();
    }
}

public sealed class TryShowAdAnalyticsCommand : KelCommand
{
    [Inject] private readonly AdShowData ad = null!;
    [Inject] private readonly IAnalyticsService analytics = null!;

    public override void Execute()
        => analytics.LogEvent(AnalyticsEvent.Create("AdShow").Parameter("placement", ad.Placement).Parameter("provider", ad.Provider));
}

/// Locks the loading overlay and mutes the game for the time of the advert.
public sealed class AdShownCommand : KelCommand
{
    [Inject] private readonly AdShowData ad = null!;
    [Inject] private readonly IAnalyticsService analytics = null!;
    [Inject] private readonly ShowAsyncLoaderSignal showAsyncLoaderSignal = null!;
    [Inject] private readonly AudioSettingsModel audioSettingsModel = null!;

    public override void Execute()
    {
        if (ad.AdType == AdType.Banner)
            return;
        analytics.LogEvent(AnalyticsEvent.Create("AdShown").Parameter("placement", ad.Placement).Parameter("provider", ad.Provider));
        showAsyncLoaderSignal.Dispatch(AsyncLoaderSource.AdPlay);
        audioSettingsModel.Mute();
    }
}

/// Gives back overlay and sound, whatever the result is.
public sealed class AdCompletedCommand : KelCommand
{
    [Inject] private readonly AdResultData ad = null!;
    [Inject] private readonly IAnalyticsService analytics = null!;
    [Inject] private readonly HideAsyncLoaderSignal hideAsyncLoaderSignal = null!;
    [Inject] private readonly AudioSettingsModel audioSettingsModel = null!;

    public override void Execute()
    {
        if (ad.AdType == AdType.Banner)
            return;
        analytics.LogEvent(AnalyticsEvent.Create("AdComplete")
            .Parameter("placement", ad.Placement)
            .Parameter("provider", ad.Provider)
            .Parameter("result", ad.Result));
        hideAsyncLoaderSignal.Dispatch(AsyncLoaderSource.AdPlay);
        audioSettingsModel.Unmute();
    }
}

/// Takes the banner's height out of the safe area.
public sealed class BannerConfiguredCommand : KelCommand
{
    [Inject] private readonly bool isShown = false;
    [Inject] private readonly IAdsModel adsModel = null!;

    public override void Execute() => KelSafeArea.UpdateSafeArea(ScreenSide.Bottom, isShown ? adsModel.GetBannerHeight() : 0);
}
