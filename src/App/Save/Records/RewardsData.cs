using Cairnfall.Sim;

namespace Cairnfall.App.Save;

/// The rewards of a match. Loaded from a save it has no items: those were credited when the match ended.
public sealed class RewardsData(int trophies, long coinsCollected, List<DroppedEquipmentData>? pickedUpItems)
{
    /// The gold pass's bonus is not included. It is added when the trophies are paid, or at the season's end if that comes first.
    public int Trophies { get; set; } = trophies;
    public long CoinsCollected { get; } = coinsCollected;
    public List<DroppedEquipmentData>? PickedUpEquipmentItems { get; } = pickedUpItems;
}

/// A piece of equipment that lay on the ground in a match.
public sealed class DroppedEquipmentData(
    Rarity equipmentDropRarity, EquipmentType equipmentDropType, HeroId equipmentHeroId, bool isPickedUp)
{
    public Rarity EquipmentDropRarity { get; } = equipmentDropRarity;
    public EquipmentType EquipmentDropType { get; } = equipmentDropType;
    public HeroId EquipmentHeroId { get; } = equipmentHeroId;
    public bool IsPickedUp { get; set; } = isPickedUp;
}
