using System.Globalization;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>Where a player stands at the end of a day. Island is the last one finished; Heroes are in the order of coming.</summary>
public sealed record Standing(int Trophies, string Island, int EnemyLevel, List<(HeroId Hero, int Level)> Heroes, string Purse)
{
    public int Day { get; init; }

    /// <summary>What the player met for the first time on this day.</summary>
    public List<string> News { get; init; } = [];

    /// <summary>The rarities of the main hero's weapon and armor.</summary>
    public string Worn { get; init; } = "";

    /// <summary>Ordinary matches of the day that showed a mode, a place or an enemy for the first time.</summary>
    public int MatchesWithNews { get; init; }

    // Numbers of all matches since the first day, without the tutorial's and those that were given up.
    public int Won { get; init; }
    public int FoughtOut { get; init; }

    /// <summary>What is left in the quest lists. A quest keeps its key.</summary>
    public List<(int Key, QuestTypeId Type)> Quests { get; init; } = [];

    public int AllLevels => Heroes.Sum(hero => hero.Level);
    public int MainLevel => Heroes.Max(hero => hero.Level);

    internal static Standing Of(InjectionBinder game)
    {
        var player = game.Get<PlayerSaveModel>();
        var economy = game.Get<EconomyModel>();
        CurrencyType[] currencies = [CurrencyType.Coins, CurrencyType.HeroTokens, CurrencyType.Gems];
        return new Standing(
            player.Trophies,
            FinishedIslands(game).LastOrDefault("-"),
            game.Get<TrophyRoadModel>().CalculateFutureDifficulty(game.Get<TrophiesModel>().CurrentTier).baseLevel,
            player.GetAllUnlockedHeroesIds().ConvertAll(hero => (hero, player.GetHeroLevel(hero))),
            string.Join(" / ", currencies.Select(economy.GetCurrencyAmount)))
        {
            Quests = [.. player.Quests.Select(quest => (quest.Key, quest.Value.QuestTypeId))],
            Worn = $"{WornRarity(game, EquipmentType.Weapon)} {WornRarity(game, EquipmentType.Armor)}",
        };
    }

    /// <summary>Tells the career of all that the save holds; it knows which of that is new.</summary>
    internal static void MeetBelongings(InjectionBinder game, Career career)
    {
        var player = game.Get<PlayerSaveModel>();
        foreach (var island in FinishedIslands(game))
            career.Meet($"island {island}");
        foreach (var hero in player.GetAllUnlockedHeroesIds())
            career.Meet($"{hero} {player.GetHeroLevel(hero)}");
        foreach (var rarity in player.Items.Values.Select(item => item.Rarity).Order())
            career.Meet($"{rarity} item");
        var season = player.CurrentBattlePassEndDate.AddDays(-1).ToString("MMMM", CultureInfo.InvariantCulture);

        // A season's first tier is free, and no step.
        if (game.Get<BattlePassModel>().AvailableTierId is > 0 and var tier)
            career.Meet($"{season} pass {tier + 1}");
    }

    private static Rarity WornRarity(InjectionBinder game, EquipmentType type)
    {
        var player = game.Get<PlayerSaveModel>();
        var mainHero = player.GetAllUnlockedHeroesIds().MaxBy(player.GetHeroLevel);
        return player.TryGetItemById(game.Get<EquipmentModel>().GetEquippedItem(mainHero, type), out var item) ? item.Rarity : Rarity.None;
    }

    private static IEnumerable<string> FinishedIslands(InjectionBinder game) =>
        from world in game.Get<MapViewConfig>().Worlds.Index()
        from island in world.Item.islands.Index()
        where game.Get<TrophiesModel>().IsIslandCompleted(world.Index, island.Index)
        select $"{world.Index + 1}.{island.Index + 1}";
}
