using System.Diagnostics.CodeAnalysis;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    public HeroId CurrentHeroId
    {
        get => save?.CurrentHeroId ?? HeroId.Hunter;
        set => Change(save => save.CurrentHeroId = value);
    }

    private Dictionary<HeroId, HeroSaveData> Heroes => save is null ? [] : save.Heroes ??= [];

    /// <summary>The first call unlocks the hero, even with an amount of 0.</summary>
    public void AddHeroCards(HeroId heroId, int amount) => Change(_ =>
    {
        if (!Heroes.TryGetValue(heroId, out var hero))
        {
            Heroes[heroId] = hero = new HeroSaveData
            {
                HeroLevel = heroesProgressionConfig.GetHeroStartingLevel(heroRarityConfig.GetHeroRarity(heroId)),
                WeaponItem = HeroSaveData.EmptySlot,
                ArmorItem = HeroSaveData.EmptySlot,
            };
        }
        hero.CollectedHeroCards += amount;
    });

    /// <summary>Schedules no write: the mark is stored with the next change.</summary>
    public bool TrySaveHeroAsSeen(HeroId heroId)
    {
        if (!Heroes.TryGetValue(heroId, out var hero))
            return false;
        hero.IsSeen = true;
        return true;
    }

    /// <summary>Spends the next level's cards without checking them. Returns the new level; -1 for a hero that is not unlocked.</summary>
    public int UpgradeHero(HeroId heroId, out int usedCards)
    {
        usedCards = 0;
        if (!Heroes.TryGetValue(heroId, out var hero))
        {
            AppLog.LogError("Tried to level up not existent hero!");
            return -1;
        }
        usedCards = heroesProgressionConfig.GetProgressionData(hero, heroRarityConfig.GetHeroRarity(heroId)).NeededCardsToNextLevel;
        hero.CollectedHeroCards -= usedCards;
        hero.HeroLevel++;
        Save();
        return hero.HeroLevel;
    }

    /// <summary>0 for a hero that is not unlocked.</summary>
    public int GetHeroLevel(HeroId heroId) => Heroes.GetValueOrDefault(heroId)?.HeroLevel ?? 0;

    public bool TryGetHeroSave(HeroId heroId, [NotNullWhen(true)] out HeroSaveData? record) => Heroes.TryGetValue(heroId, out record);

    /// <summary>Null for a hero that is not unlocked.</summary>
    public HeroSaveData? GetHeroSave(HeroId heroId) => Heroes.GetValueOrDefault(heroId);

    public bool IsHeroUnlocked(HeroId heroId) => Heroes.ContainsKey(heroId);

    public bool HasAnyHeroWithRarity(HeroRarity rarity) => Heroes.Keys.Any(hero => heroRarityConfig.GetHeroRarity(hero) == rarity);

    public List<HeroSaveData> GetAllUnlockedHeroes() => [.. Heroes.Values];
    public List<HeroId> GetAllUnlockedHeroesIds() => [.. Heroes.Keys];
}
