/*
 * Brings the save up to one huge amount and opens the screens where such numbers have to fit. The
 * steps of a page stand in the order of use: Enrich comes first, then the presses, windows or
 * signals that lead to the screen. The reward and match-end pages do without Enrich, because they
 * are handed their amounts directly.
 */
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.Gallery.MenuPage;

namespace Cairnfall.Gallery;

/// <summary>The screens that show amounts, with seven digits in each.</summary>
internal static class RichPages
{
    private const int Much = 8_888_888;

    public static readonly MenuPage[] All =
    [
        new("rich", Tier: 8, Enrich),
        new("rich-heroes", Tier: 8, Enrich, Press("Heroes")),
        new("rich-hero", Tier: 8, Enrich, Press("Details")),
        new("rich-upgrade", Tier: 8, Enrich, Press("Details"), Press("Upgrade")),
        new("rich-merge", Tier: 8, Enrich, Press("WeaponSlot"), () => HeroPages.PutIntoMerge(Rarity.Legendary, 3)),
        new("rich-map", Tier: 8, Enrich, Open<MapScreen>()),
        new("rich-rewards", Tier: 3, () => MenuPages.Win(Much, Much)),
        new("rich-pass", Tier: 8, Enrich, Press("Pass")),
        new("rich-bank", Tier: 8, Enrich, Press("Pass"),
            () => Show.Scenes.Find<BattlePassRewardsContainerView>()!.SnapTo(25, isFirst: false)),
        new("rich-chest", Tier: 8, Enrich, ShowChest),
        new("rich-too-poor", Tier: 8, Enrich, () => Get<ShowNoCurrencySignal>().Dispatch(CurrencyType.HeroTokens)),
        new("rich-energy", Tier: 8, Enrich, Press("Energy")),
        new("rich-end", Tier: 8, Open<GameCompleteWindow>(window =>
        {
            window.SetHero(Get<HeroModel>().GetHeroViewConfig(HeroId.Hunter));
            window.UpdateRewards(new RewardsData(Much, Much, null));
        })),
    ];

    /// <summary>
    /// Adds just the difference to Much, so the balance ends there whatever the save held: with 500
    /// coins it adds 8,888,388, and on a second run 0.
    /// </summary>
    public static void Enrich()
    {
        var economy = Get<EconomyModel>();
        foreach (var type in (CurrencyType[])[CurrencyType.Coins, CurrencyType.Gems, CurrencyType.HeroTokens, CurrencyType.Energy])
            economy.AddCurrency(Much - economy.GetCurrencyAmount(type), type, AnalyticsSource.None);
        var player = Get<PlayerSaveModel>();
        // Only unlocked heroes are asked for their save, which is why the result is taken as not
        // null.
        foreach (var hero in player.GetAllUnlockedHeroesIds())
            Get<HeroModel>().AddHeroCards(hero, Much - player.GetHeroSave(hero)!.CollectedHeroCards, AnalyticsSource.None);
        Get<TrophiesModel>().AddTrophies(Much - player.Trophies);
        Get<BattlePassModel>().AddBattlePassTokens(Much - player.CurrentBattlePassTokens);
    }

    private static void ShowChest()
    {
        // Only the type of the configured chest is used. The rewards are added by hand below, so
        // the amounts shown don't depend on the config.
        var rewards = new ChestRewardData(Get<MapChestsConfig>().GetChestReward(1, 1).Type);
        foreach (var type in (CurrencyType[])[CurrencyType.Coins, CurrencyType.Gems, CurrencyType.HeroTokens])
            rewards.AddReward(new CurrencyRewardData(type, Much));
        rewards.AddReward(new HeroCardRewardData(HeroId.Hunter, Much, IsNew: false));
        Get<ShowRewardsSignal>().Dispatch(rewards);
    }
}
