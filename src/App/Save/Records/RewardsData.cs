using Cairnfall.Sim;

namespace Cairnfall.App.Save;

/// <summary>The rewards of a match. Loaded from a save it has no items: those were credited when the match ended.</summary>
public sealed class RewardsData(int trophies, long coinsCollected, List<DroppedEquipmentData>? pickedUpItems)
{
    /// <summary>Without the gold pass's bonus, which is added when they are paid, or at the season's end if that comes first.</summary>
    public int Trophies { get; set; } = trophies;
    public long CoinsCollected { get; } = coinsCollected;
    public List<DroppedEquipmentData>? PickedUpEquipmentItems { get; } = pickedUpItems;
}

/// <summary>A piece of equipment that lay on the ground in a match.</summary>
public sealed class DroppedEquipmentData(
    Rarity equipmentDropRarity, EquipmentType equipmentDropType, HeroId equipmentHeroId, bool isPickedUp)
{
    public Rarity EquipmentDropRarity { get; } = equipmentDropRarity;
    public EquipmentType EquipmentDropType { get; } = equipmentDropType;
    public HeroId EquipmentHeroId { get; } = equipmentHeroId;
    public bool IsPickedUp { get; set; } = isPickedUp;
}
