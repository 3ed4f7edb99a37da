using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Startup;

/// <summary>The items of a prepared save. Each hero wears its best ones; the first hero can also merge, and has two that are new.</summary>
public sealed class PreparedItems
{
    /// <summary>The first hero's best rarity, by tier. Later heroes are one behind.</summary>
    private static readonly Rarity[] best =
        [Rarity.Uncommon, Rarity.Uncommon, Rarity.Uncommon, Rarity.Rare, Rarity.Rare, Rarity.Epic, Rarity.Epic, Rarity.Mythic];

    [Inject] private readonly PlayerSaveModel player = null!;
    [Inject] private readonly EquipmentModel equipmentModel = null!;
    [Inject] private readonly TutorialItemsConfig tutorialItemsConfig = null!;

    public void Fill(int tier)
    {
        while (player.DroppedItemsCounter < tutorialItemsConfig.DefinedItemsCount)
            player.IncrementDroppedItemsCounter();
        var heroes = player.GetAllUnlockedHeroesIds();
        foreach (var (index, hero) in heroes.Index())
        {
            var rarity = best[Math.Min(tier, best.Length) - 1] - Math.Min(index, 1);
            Dress(hero, EquipmentType.Weapon, rarity);
            if (tier > 1)
                Dress(hero, EquipmentType.Armor, rarity);
        }
        if (tier == 1)
            return;
        Find(heroes[0], EquipmentType.Weapon, Rarity.Common);
        Find(heroes[0], EquipmentType.Weapon, Rarity.Common, isSeen: false);
        Find(heroes[0], EquipmentType.Armor, Rarity.Common, isSeen: false);
    }

    /// <summary>The worn item, and one spare of each lower rarity.</summary>
    private void Dress(HeroId hero, EquipmentType type, Rarity rarity)
    {
        equipmentModel.EquipHeroItem(hero, type, Find(hero, type, rarity));
        for (var spare = rarity - 1; spare >= Rarity.Common; spare--)
            Find(hero, type, spare);
    }

    private int Find(HeroId hero, EquipmentType type, Rarity rarity, bool isSeen = true)
    {
        var itemId = equipmentModel.CreateNewItem(rarity, type, hero, AnalyticsSource.None);
        if (isSeen)
            equipmentModel.TrySaveItemAsSeen(itemId);
        return itemId;
    }
}
