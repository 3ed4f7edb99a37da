/*
 * Brings the save to the point where the scripted items can be merged, adding just what is
 * missing: hero, items, a worn item and coins, in that order. The items must come before the
 * equipping, which searches for the first scripted one among those owned. If no first item is
 * defined, the last two steps are skipped.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>Makes sure that the player owns all scripted items, wears one of their type, and has the coins for their merge.</summary>
public sealed class SaveValidateBeforeMergeItems : HeroSaveValidation
{
    [Inject] private readonly TutorialItemsConfig tutorialItemsConfig = null!;
    [Inject] private readonly EquipmentModel equipmentModel = null!;
    [Inject] private readonly EquipmentEconomyConfig equipmentEconomyConfig = null!;
    [Inject] private readonly EconomyModel economyModel = null!;

    protected override void Validate()
    {
        UnlockHeroIfThereIsNone();
        SelectTutorialHero();
        foreach (var item in tutorialItemsConfig.definedItems.Where(item => !playerSaveModel.DoesPlayerAlreadyHaveItem(item)))
        {
            equipmentModel.AddSpecificItem(item, AnalyticsSource.Tutorial);
            LogRepair("Player don't have item needed to merge");
        }
        if (tutorialItemsConfig.GetDefinedItems(0) is not { } first)
            return;
        // A locked hero is not given the item, which can happen when the player has unlocked a
        // different one.
        if (heroModel.IsHeroUnlocked(TutorialHero) && !equipmentModel.HasHeroEquippedItemOfType(TutorialHero, first.EquipmentType))
            EquipItem(first);
        // The cost is looked up by the rarity's number. At a cost of 100, a player with 30 coins
        // gets 70, and one with 100 or more gets none.
        var missing = equipmentEconomyConfig.itemMergeCosts[(int)first.Rarity] - economyModel.GetCurrencyAmount(CurrencyType.Coins);
        if (missing <= 0)
            return;
        LogRepair("Player don't have enough coins to merge");
        economyModel.AddCurrency(missing, CurrencyType.Coins, AnalyticsSource.Tutorial);
    }

    private void EquipItem(ItemSaveData wanted)
    {
        LogRepair($"Player don't have equipped item ({wanted.EquipmentType})");
        // Last throws if nothing matches, so the wanted item must already be owned.
        equipmentModel.EquipHeroItem(TutorialHero, wanted.EquipmentType, playerSaveModel.Items.Last(item => item.Value.Equals(wanted)).Key);
    }
}
