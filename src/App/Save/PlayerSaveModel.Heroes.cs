using System.Diagnostics.CodeAnalysis;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    [Inject] private readonly HeroCardsProgressionConfig heroesProgressionConfig = null!;
    [Inject] private readonly HeroRarityConfig heroRarityConfig = null!;

    public HeroId CurrentHeroId
    {
        get => save?.CurrentHeroId ?? HeroId.Hunter;
        set => Change(save => save.CurrentHeroId = value);
    }

    private Dictionary<HeroId, HeroSaveData> Heroes => save is null ? [] : save.Heroes ??= [];

    /// The first call unlocks the hero, even with an amount of 0.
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

    /// Stored with the next change.
    public bool TrySaveHeroAsSeen(HeroId heroId)
    {
        if (!Heroes.TryGetValue(heroId, out var hero))
            return false;
        hero.IsSeen = true;
        return true;
    }

    /// 0 for a hero that is not unlocked.
    public int GetHeroLevel(HeroId heroId) => Heroes.GetValueOrDefault(heroId)?.HeroLevel ?? 0;

    public bool TryGetHeroSave(HeroId heroId, [NotNullWhen(true)] out HeroSaveData? record) => Heroes.TryGetValue(heroId, out record);

    public List<HeroId> GetAllUnlockedHeroesIds() => [.. Heroes.Keys];
}
