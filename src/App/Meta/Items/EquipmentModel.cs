using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// Where something comes from that the player gets.
public enum ItemSource { None, Gameplay, Tutorial }

/// What heroes wear, and what the player keeps for them.
public sealed class EquipmentModel
{
    public HeroItemEffect[] GetAllEquippedItemEffects(HeroId heroId) => [];

    public void CreateNewItem(Rarity rarity, EquipmentType type, HeroId heroId, ItemSource source)
        => AppLog.Log($"{rarity} {type} for {heroId}, from {source}");
}
