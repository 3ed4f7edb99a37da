using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Presentation;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>The scene objects that carry the contexts, with what must live as long as they do.</summary>
public static class AppContexts
{
    /// <summary>In seconds.</summary>
    private const float SoundTransition = 0.3f;

    public static Template Root(StartOptions options) => new("Core", root =>
    {
        root.Add(new FirstContextView { StartOptions = options, AbstractConfigs = Configs(options) });
        WindowCanvas.Create(root);
    });

    public static Template Loader() => new("Loader", root => root.Add(new GameLoaderContextView
    {
        FirstModels = [Hunter.Model, Warrior.Model, Skeleton.Model],
    }));

    private static Template Game() => new("Game", root =>
    {
        root.Add(new CoreContextView { AudioManager = new AudioManager(SoundTransition) });
        AudioSourceFactory.Create(root);
        TooltipView.Create(root);
        InfoTextFactory.Create(root);
        ItemPickupCardFactory.Create(root);
        EquipmentModule.CreateFactories(root);
    });

    private static Template Tutorial() => new("Tutorial", root =>
    {
        root.Add<TutorialContextView>();
        root.Add<TutorialContextDestroyer>();
        LessonGuard.Create(root);
        root.Add<FrameTimeCheckerView>();
        TutorialOverlays.Create(root);
    });

    private static Template Broken() => new("Broken", root => root.Add<BrokenContextView>());

    private static List<AbstractConfig> Configs(StartOptions options) =>
    [
        new GameLoaderConfig
        {
            GameContext = options.Fails("context") ? Broken() : Game(),
            TutorialGameContext = Tutorial(),
            FadeDuration = options.Fails("fade") ? 60 : 0.35f,
        },
        new WindowABConfig { IsRemote = true },
        AppSounds.Create(),
        .. ServiceConfigs(),
        new EquipmentViewsConfig(),
        .. MatchConfigs.All(),
        new AllEquipmentConfigsCollection(),
        new AllItemEffectsConfigCollection(),
        new AllItemEffectsViewCollection(),
        new EquipmentEconomyConfig(),
        new HeroRarityConfig(),
        new HeroRarityViewConfig(),
        new HeroCardsProgressionConfig(),
        new TutorialConfig(),
        new TutorialItemsConfig(),
        new TutorialTipsConfig(AppContent.Get<TutorialTips>("tutorial-tips")),
        new EconomyConfig(),
        new CurrencyViewConfig(),
        .. ChestPlaces.Configs(),
        new ChestIconConfig(),
        new CurrencyParticleAnimation(),
        new EnergyOffersConfig(),
        new EnergyABConfig(),
        new ShopChestsConfig(),
        new HardCurrencyConfig(),
        new ExchangeCurrencyConfig(),
        new DailyOffersConfig(),
        new ShopViewConfig(),
        new WebPagesConfig(),
        new QuestsConfig(),
        new MapViewConfig(AppContent.Get<WorldMap>("map").worlds, AppContent.Get<WorldMap>("map").worldsB),
    ];

    private static List<AbstractConfig> ServiceConfigs() =>
    [
        new CloudConfig(), new AdsConfig(), new AdsProviderConfig(), new IAPConfig(), new LocalizationConfig(),
        new DailyNotificationsConfig(), new QuestNotificationsConfig(), new RaterConfig(),
    ];
}
