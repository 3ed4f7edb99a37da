using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Startup;

/// <summary>Makes a new save that of a player after the tutorial or at a trophy tier: for start options, the gallery and tests.</summary>
public sealed class PreparedSave
{
    /// <summary>The trophies by which the map's chests have brought each hero.</summary>
    private static readonly (HeroId Hero, int Trophies)[] arrivals =
        [(HeroId.Hunter, 0), (HeroId.Warrior, 60), (HeroId.Wizard, 220), (HeroId.Shaman, 520)];

    /// <summary>The level of the first hero, by tier. Each later hero is one level behind the one before.</summary>
    private static readonly int[] levels = [2, 4, 5, 6, 7, 8, 9, 11];

    [Inject] private readonly PlayerSaveModel player = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;
    [Inject] private readonly EnergyModel energyModel = null!;
    [Inject] private readonly AllTrophiesTiersConfig tiers = null!;
    [Inject] private readonly MapViewConfig map = null!;
    [Inject] private readonly InjectionBinder injectionBinder = null!;

    /// <summary>A new save without the lessons: the stage after the three tutorial matches, and the energy of the first chest.</summary>
    public static PlayerSave AfterTutorial(string? token, HeroId hero)
    {
        var save = NewPlayer.Save(token);
        save.TutorialStep = TutorialStep.ThirdTutorialCompleted;
        save.CurrentStage = 3;
        save.Currency!.Energy = 20;
        SaveCheck.Mend(save, hero);
        return save;
    }

    /// <summary>Advances the installed save from the tutorial's end to a tier; the first starts with the tutorial's trophies.</summary>
    public void Fill(int tier)
    {
        var threshold = tiers.RegularTiers[tier - 1].minTrophies;
        var trophies = Math.Max(threshold, tiers.TutorialTiers.Sum(match => match.trophiesPerWin));
        player.CurrentStage = tiers.TutorialTiers.Count + threshold / 15;
        trophiesModel.AddTrophies(trophies);
        FillBalances(tier);
        FillHeroes(tier, trophies);
        FillItems(tier);
        OpenChests();
        AdvanceQuests();
        player.ReloadBattlePass();
        player.CurrentBattlePassTokens = 31 * (tier - 1);
    }

    private void FillBalances(int tier)
    {
        player.SetCurrencyAmount(CurrencyType.Coins, 90 + 135 * tier * tier);
        player.SetCurrencyAmount(CurrencyType.Gems, 70 + 35 * tier);
        player.SetCurrencyAmount(CurrencyType.HeroTokens, 18 + 24 * tier * tier);
        player.SetCurrencyAmount(CurrencyType.Energy, 35);
        energyModel.SetupRefillTimer();
    }

    /// <summary>The first hero has the cards for one more level, the others are on their way.</summary>
    private void FillHeroes(int tier, int trophies)
    {
        foreach (var (index, (hero, _)) in arrivals.Where(arrival => arrival.Trophies <= trophies).Index())
        {
            player.AddHeroCards(hero, 0);
            player.TrySaveHeroAsSeen(hero);
            var record = player.GetHeroSave(hero)!;
            record.HeroLevel = levels[Math.Min(tier, levels.Length) - 1] - index;
            record.CollectedHeroCards = record.HeroLevel * record.HeroLevel * (index == 0 ? 5 : 2) / (2 + index);
        }
    }

    /// <summary>One quest is finished, the others are a part of their way.</summary>
    private void AdvanceQuests()
    {
        foreach (var (index, (key, quest)) in player.GetSavedQuests().Index())
            player.SetQuestProgress(key, index == 0 ? quest.MaxQuestProgress : quest.MaxQuestProgress * (index % 4) / 4);
    }

    private void FillItems(int tier)
    {
        var items = new PreparedItems();
        injectionBinder.Fill(items);
        items.Fill(tier);
    }

    /// <summary>All but the chest of the island that was finished last; the tutorial has opened the first in any case.</summary>
    private void OpenChests()
    {
        var earned = Enumerable.Range(0, map.WorldCount)
            .SelectMany(world => Enumerable.Range(0, map.GetIslandCount(world)), (world, island) => (world, island))
            .Where(place => trophiesModel.IsIslandCompleted(place.world, place.island));
        foreach (var (world, island) in earned.SkipLast(1).DefaultIfEmpty((0, 0)))
            player.SaveOpenedChest(new ChestSaveInfo(ChestSource.Map, world, island));
    }
}
