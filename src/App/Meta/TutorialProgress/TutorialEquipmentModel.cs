using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// The first items that a new player finds, in order: three of a kind, to learn wearing and merging with.
public sealed class TutorialItemsConfig : AbstractConfig
{
    public List<ItemSaveData> definedItems =
    [
        HuntersWeapon(ItemEffectId.IncreaseDamage, 4),
        HuntersWeapon(ItemEffectId.IncreaseCriticalChance, 4),
        HuntersWeapon(ItemEffectId.FireElementalDamage, 8),
    ];

    public int DefinedItemsCount => definedItems.Count;

    /// Null outside the list.
    public ItemSaveData? GetDefinedItems(int i) => i >= 0 && i < definedItems.Count ? definedItems[i] : null;

    public DroppedEquipmentData? GetSpecificDroppedEquipment(int i)
        => GetDefinedItems(i) is { } item ? new DroppedEquipmentData(item.Rarity, item.EquipmentType, item.HeroId, false) : null;

    private static ItemSaveData HuntersWeapon(ItemEffectId effect, float stat) => new()
    {
        EquipmentType = EquipmentType.Weapon,
        Rarity = Rarity.Common,
        HeroId = HeroId.Hunter,
        BaseStat = 4,
        ItemEffects = [new ItemEffectData(effect, Rarity.Common, stat)],
    };
}

/// Answers the tutorial's questions about equipment from the player's save.
public sealed class TutorialEquipmentModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly TutorialItemsConfig tutorialItemsConfig = null!;

    public bool AllDefinedItemsDropped => playerSaveModel.DroppedItemsCounter >= tutorialItemsConfig.DefinedItemsCount;

    public ItemSaveData? GetNextDefinedItem() => tutorialItemsConfig.GetDefinedItems(playerSaveModel.DroppedItemsCounter);

    /// The item of this match's n-th orb, counted from 0; null when the list is used up.
    public DroppedEquipmentData? GetSpecificDroppedEquipment(int itemNumber)
        => tutorialItemsConfig.GetSpecificDroppedEquipment(playerSaveModel.DroppedItemsCounter + itemNumber);
}
