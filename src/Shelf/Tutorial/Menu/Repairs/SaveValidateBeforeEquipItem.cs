/*
 * Prepares the save for equipping an item: a hero is unlocked and selected, the first scripted
 * item is added if missing, and something is left to put on. The hero comes first, because the
 * last check looks at what the current hero wears. If no item is free, the hero's armor and weapon
 * are taken off and no other item is added.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>Makes sure that the player owns the first scripted item, and one item that the tutorial's hero does not wear.</summary>
public sealed class SaveValidateBeforeEquipItem : HeroSaveValidation
{
    [Inject] private readonly TutorialItemsConfig tutorialItemsConfig = null!;
    [Inject] private readonly EquipmentModel equipmentModel = null!;

    protected override void Validate()
    {
        UnlockHeroIfThereIsNone();
        SelectTutorialHero();
        if (tutorialItemsConfig.GetDefinedItems(0) is { } first && !playerSaveModel.DoesPlayerAlreadyHaveItem(first))
            AddFirstItem(first);
        // With two items, both worn, none is free and the repair follows. A third item would end
        // the method here.
        if (playerSaveModel.TryGetCurrentHeroSave(out var hero)
            && playerSaveModel.Items.Keys.Any(itemId => itemId != hero.WeaponItem && itemId != hero.ArmorItem))
            return;
        LogRepair("Player don't have any item to equip");
        TakeOff(EquipmentType.Armor);
        TakeOff(EquipmentType.Weapon);
    }

    private void AddFirstItem(ItemSaveData first)
    {
        // An empty inventory is logged as a repair, a gap among other items as an error. The item
        // is added in both cases.
        if (playerSaveModel.ItemsCount == 0)
            LogRepair("Player don't have any item");
        else
            LogError("Player don't have first dropped item. Trying to repair ...");
        equipmentModel.AddSpecificItem(first, AnalyticsSource.Tutorial);
    }

    private void TakeOff(EquipmentType type)
    {
        var itemId = equipmentModel.GetEquippedItem(playerSaveModel.CurrentHeroId, type);
        // An id that is not among the owned items is skipped.
        if (playerSaveModel.Items.ContainsKey(itemId))
            equipmentModel.UnEquipHeroItem(playerSaveModel.CurrentHeroId, type, itemId);
    }
}
