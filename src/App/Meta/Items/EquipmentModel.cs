using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// The origin of a new item.
public enum ItemSource { None, Gameplay, Tutorial }

/// The player's items and what each hero wears.
public sealed class EquipmentModel
{
    public HeroItemEffect[] GetAllEquippedItemEffects(HeroId heroId) => [];

    public void CreateNewItem(Rarity rarity, EquipmentType type, HeroId heroId, ItemSource source)
        => AppLog.Log($"{rarity} {type} for {heroId}, from {source}");
}
