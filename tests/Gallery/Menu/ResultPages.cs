/*
 * Opens match-end windows with made-up results, so that they can be seen without playing a match.
 * Each page pairs a name with a callback that sets up the opened window, and Fill gives that
 * window its hero and rewards.
 */
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.Sim;
using static Cairnfall.Gallery.MenuPage;

namespace Cairnfall.Gallery;

/// <summary>The windows that end a match, opened over the menu.</summary>
internal static class ResultPages
{
    public static readonly MenuPage[] All =
    [
        new("result-won", Tier: 8, Open<GameCompleteWindow>(window => Fill(window, HeroId.Shaman, trophies: 22, items: 0))),
        new("result-items", Tier: 8, Open<GameCompleteWindow>(window => Fill(window, HeroId.Hunter, trophies: 30, items: 2))),
        new("result-lost", Tier: 8, Open<GameOverWindow>(window => Fill(window, HeroId.Warrior, trophies: 0, items: 0, coins: 0))),
        new("result-endless", Tier: 8, Open<InfiniteGameCompleteWindow>(window =>
        {
            Fill(window, HeroId.Wizard, trophies: 48, items: 6);
            window.SetStageCompletedCount(12);
        })),
    ];

    private static void Fill(BaseGameEndWindow window, HeroId hero, int trophies, int items, int coins = 64)
    {
        Rarity[] rarities = [Rarity.Rare, Rarity.Uncommon, Rarity.Legendary];
        // Three rarities and two kinds of equipment take turns, so six items give each pair once:
        // rare weapon, uncommon armor, legendary weapon, rare armor, uncommon weapon, legendary
        // armor. Zero items give an empty collection.
        var found = Enumerable.Range(0, items).Select(i
            => new DroppedEquipmentData(rarities[i % 3], i % 2 == 0 ? EquipmentType.Weapon : EquipmentType.Armor, hero, true));
        window.SetHero(Get<HeroModel>().GetHeroViewConfig(hero));
        window.UpdateRewards(new RewardsData(trophies, coins, [.. found]));
    }
}
