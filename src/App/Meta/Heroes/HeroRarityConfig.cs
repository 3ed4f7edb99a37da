using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public enum HeroRarity { None = 0, Base = 1, Rare = 2, Mythic = 3 }

public sealed record RarityConfig(HeroRarity Rarity, HeroId[] Heroes);

public sealed class HeroRarityConfig : AbstractConfig
{
    private readonly List<RarityConfig> rarityConfigs =
    [
        new(HeroRarity.Base, [HeroId.Hunter, HeroId.Warrior]),
        new(HeroRarity.Rare, [HeroId.Wizard]),
        new(HeroRarity.Mythic, [HeroId.Shaman]),
    ];

    public Dictionary<HeroRarity, HeroId[]> Heroes => field ??= rarityConfigs.ToDictionary(row => row.Rarity, row => row.Heroes);

    public HeroRarity GetHeroRarity(HeroId heroId)
    {
        foreach (var (rarity, heroes) in Heroes)
        {
            if (heroes.Contains(heroId))
                return rarity;
        }
        AppLog.LogError($"Did not find proper rarity of {heroId}!");
        return HeroRarity.Base;
    }

    /// <summary>For a rarity without a row, the heroes of a random one; `pickIndex` draws a number from 0 to below its argument.</summary>
    public IReadOnlyList<HeroId> GetHeroesPool(HeroRarity rarity, Func<int, int> pickIndex)
        => Heroes.GetValueOrDefault(rarity) ?? rarityConfigs[pickIndex(rarityConfigs.Count)].Heroes;
}
