using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    /// <summary>By item id. Change it through the methods of this class, which schedule the write.</summary>
    public Dictionary<int, ItemSaveData> Items { get => save is null ? [] : save.Items ??= []; set => Change(save => save.Items = value); }

    /// <summary>A new id, from 1; ids are never used again.</summary>
    public int GetItemId()
    {
        Change(save => save.ItemsCounter++);
        return save?.ItemsCounter ?? 0;
    }

    public void SaveItem(int itemId, ItemSaveData data) => Change(_ => Items.Add(itemId, data));
    public void UpdateItem(int itemId, ItemSaveData data) => Change(_ => Items[itemId] = data);
    public void RemoveItem(int itemId) => Change(_ => Items.Remove(itemId));

    public bool TrySaveItemAsSeen(int itemId)
    {
        if (!TryGetItemById(itemId, out var item))
            return false;
        UpdateItem(itemId, item with { IsSeen = true });
        return true;
    }

    /// <summary>HeroId None, of the item or as the argument, fits every hero.</summary>
    public Dictionary<int, ItemSaveData> GetAllItemsOfTypeForHero(EquipmentType type, HeroId heroId) => Items
        .Where(item => item.Value.EquipmentType == type)
        .Where(item => ItemEffectsHelper.IsHeroCompatible(item.Value.HeroId, heroId))
        .ToDictionary();

    public void EquipItemToHero(HeroId heroId, EquipmentType type, int itemId) => Change(_ =>
    {
        if (type == EquipmentType.Weapon)
            GetHeroSave(heroId)?.WeaponItem = itemId;
        else if (type == EquipmentType.Armor)
            GetHeroSave(heroId)?.ArmorItem = itemId;
    });

    public void UnEquipItemByEquipmentType(HeroId heroId, EquipmentType type) => EquipItemToHero(heroId, type, HeroSaveData.EmptySlot);

    public void UnEquipItemFromEveryHero(int itemId) => Change(_ =>
    {
        foreach (var hero in Heroes.Values)
        {
            if (hero.WeaponItem == itemId)
                hero.WeaponItem = HeroSaveData.EmptySlot;
            if (hero.ArmorItem == itemId)
                hero.ArmorItem = HeroSaveData.EmptySlot;
        }
    });

    public bool TryGetItemById(int itemId, out ItemSaveData data) => Items.TryGetValue(itemId, out data);

    /// <summary>False for an empty slot and for a hero that is not unlocked.</summary>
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
