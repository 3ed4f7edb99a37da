/*
 * Collects the pages of the running menu in one list, its own entries together with those of the
 * hero, rich, result and window pages. An entry reaches its state in one of three ways: by
 * pressing buttons as a player would, by opening a screen directly, or by changing models and
 * dispatching signals through Get. MenuPage.Walk runs the steps in order with a pause before each,
 * so a step can rely on the screen that the step before it opened. The private methods are steps
 * shared by entries or too long to write inline.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.Gallery.MenuPage;

namespace Cairnfall.Gallery;

/// <summary>Every menu screen, as the game shows it. The menu needs the arrow keys, so these pages are opened by name only.</summary>
internal static class MenuPages
{
    /// <summary>
    /// The same screen appears under several names with different tiers, because the tier chooses
    /// the save and with it what the screen has to show. Where an entry changes a model, that step
    /// comes before the one that opens the screen, as with the trophies of the far map. Steps that
    /// use Find with a null-forgiving mark fail if their screen is not open yet.
    /// </summary>
    public static readonly MenuPage[] All =
    [
        new("menu", Tier: 4),
        new("menu-first", Tier: 1),
        new("menu-wizard", Tier: 8, () => Get<HeroModel>().SelectHero(HeroId.Wizard), Tap(Key.Left)),
        new("menu-camp", Tier: 4, Press("Camp")),
        new("menu-settings", Tier: 4, Press("Settings"), Tap(Key.Down), Tap(Key.Enter)),
        .. HeroPages.All,
        .. RichPages.All,
        .. ResultPages.All,
        .. WindowPages.All,
        new("menu-pieces", Tier: 3, Open<PiecesScreen>(), Tap(Key.Right)),
        new("menu-celebration", Tier: 3, Open<PiecesCelebration>()),
        new("menu-map", Tier: 2, Open<MapScreen>()),
        new("menu-map-first", Tier: 1, Open<MapScreen>()),
        new("menu-map-start", Tier: 1, Open<MapScreen>(), () => Show.Scenes.Find<MapScreen>()!.ScrollTo(0, animate: false)),
        new("menu-map-woods", Tier: 4, Open<MapScreen>()),
        new("menu-map-heights", Tier: 7, Open<MapScreen>()),
        new("menu-map-road", Tier: 8, Open<MapScreen>()),
        new("menu-map-far", Tier: 8, () => Get<TrophiesModel>().AddTrophies(8_880_000), Open<MapScreen>()),
        new("menu-map-rewards", Tier: 3, () => Win(trophies: 75, coins: 150)),
        new("menu-modes", Tier: 6, Open<MapScreen>(), Press("Mode"), Tap(Key.Shift)),
        new("menu-energy", Tier: 3, Press("Energy")),
        new("menu-shop", Tier: 4, Press("Shop")),
        new("menu-shop-gems", Tier: 4, Press("MoreGems")),
        new("menu-shop-chests", Tier: 4, Press("Shop"), Press("ChestsTab")),
        new("menu-shop-tokens", Tier: 4, Press("MoreHeroTokens")),
        new("menu-shop-spent", Tier: 8, RichPages.Enrich, SpendTheDay, Press("Shop")),
        new("menu-shop-exchange", Tier: 4, Press("MoreHeroTokens"), Press("tokens.l")),
        new("menu-shop-wicker", Tier: 4, Press("Shop"), Press("chest.small")),
        new("menu-shop-chest", Tier: 4, () => Get<ShowBuyChestPopupSignal>().Dispatch(Get<ShopChestsConfig>().shopChests[^1])),
        new("menu-shop-pass", Tier: 4, Press("Shop"), Press("GoldPassOffer")),
        new("menu-pass", Tier: 4, Press("Pass")),
        new("menu-pass-step", Tier: 4, Press("Pass"), Press("NextStep")),
        new("menu-pass-bank", Tier: 4, () =>
        {
            // Tokens and premium are set before the pass is opened, so the screen is built from
            // the changed values and then jumps to position 25.
            Get<BattlePassModel>().AddBattlePassTokens(1000);
            Get<BattlePassModel>().IsPremium = true;
        }, Press("Pass"), () => Show.Scenes.Find<BattlePassRewardsContainerView>()!.SnapTo(25, isFirst: false)),
        new("menu-pass-history", Tier: 4, Open<OpenHistoryRewardsScreen>()),
        new("menu-chest", Tier: 5, OpenChest),
        new("menu-chest-card", Tier: 5, OpenChest, Press("Proceed")),
        new("menu-chest-cards", Tier: 5, OpenChest, SkipOpening),
        new("menu-quests", Tier: 3, Press("Quests")),
        new("menu-quest-claimed", Tier: 3, Press("Quests"), Press("Quest 1")),
        new("menu-quest-notification", Tier: 3, () =>
        {
            // The progress goes out first, then the signal that shows the notification.
            Get<QuestProgressSignal>().Dispatch(new QuestProgressData(2, 0, 1, 2));
            Get<ShowQuestNotificationSignal>().Dispatch();
        }),
        new("menu-too-poor", Tier: 3, () => Get<ShowNoCurrencySignal>().Dispatch(CurrencyType.HeroTokens)),
        new("menu-too-poor-first", Tier: 1, () => Get<PlayerSaveModel>().Trophies = 10,
            () => Get<ShowNoCurrencySignal>().Dispatch(CurrencyType.Coins)),
        new("menu-flight", Tier: 3, () => Get<EconomyModel>().AddCurrency(
            1234567, CurrencyType.Coins, AnalyticsSource.None, Show.Canvases.ScreenSize / 2)),
        new("menu-swarm", Tier: 3, () => Get<EconomyModel>().AddCurrency(
            50, CurrencyType.HeroTokens, AnalyticsSource.None, Show.Canvases.ScreenSize / 2)),
    ];

    /// <summary>
    /// Takes the reward from the chest config and sends it by signal, so the opening starts without
    /// a purchase.
    /// </summary>
    private static void OpenChest() => Get<OpenChestSignal>().Dispatch(Get<MapChestsConfig>().GetChestReward(1, 1));

    /// <summary>
    /// Works only as a step after OpenChest, when the screen exists. One skip may not reach the
    /// end, so it repeats until the animation no longer allows any.
    /// </summary>
    private static void SkipOpening()
    {
        var opening = Show.Scenes.Find<OpenChestWithRewardsScreen>()!.Animation;
        while (opening.CanSkip)
            opening.Skip();
    }

    /// <summary>The gold pass is bought, the offers are drawn anew, and every second one is claimed.</summary>
    private static void SpendTheDay()
    {
        Get<BattlePassModel>().IsPremium = true;
        // Draws the offers before the loop below, so those that get disabled are the new ones.
        Get<DailyOfferModel>().ReloadDailyDealForAd();
        // Counting starts at 0, so the first, third and fifth offers are disabled and the ones
        // between them stay available.
        foreach (var offer in Get<DailyOfferModel>().Offers.Where((_, index) => index % 2 == 0))
            Get<PlayerSaveModel>().DisableDailyOffer(offer);
    }

    /// <summary>The rewards play for about four seconds; --seconds chooses the moment.</summary>
    public static void Win(int trophies, long coins)
    {
        // The rewards are stored before the signal is dispatched, so they are in place when the
        // map's animation is called for. The third value, null, leaves the page with trophies and
        // coins only.
        Get<LocalPlayerSaveModel>().RewardsData = new RewardsData(trophies, coins, null);
        Get<ForceShowMapScreenTrophiesAnimSignal>().Dispatch();
    }
}
