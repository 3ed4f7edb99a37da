using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    private Dictionary<int, ItemSaveData> Items => save is null ? [] : save.Items ??= [];

    public bool TryGetItemById(int itemId, out ItemSaveData data) => Items.TryGetValue(itemId, out data);

    /// False for an empty slot and for a hero that is not unlocked.
    public bool TryGetEquippedItemIdFromHero(HeroId heroId, EquipmentType type, out int itemId)
    {
        var hero = Heroes.GetValueOrDefault(heroId);
        itemId = type switch
        {
            EquipmentType.Weapon => hero?.WeaponItem,
            EquipmentType.Armor => hero?.ArmorItem,
            _ => null,
        } ?? HeroSaveData.EmptySlot;
        return itemId != HeroSaveData.EmptySlot;
    }

    public bool TryGetEquippedItemDataFromHero(HeroId heroId, EquipmentType type, out ItemSaveData data)
    {
        data = default;
        return TryGetEquippedItemIdFromHero(heroId, type, out var itemId) && TryGetItemById(itemId, out data);
    }
}
