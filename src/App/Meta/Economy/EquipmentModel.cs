using Cairnfall.Sim;

namespace Cairnfall.App;

/// Where something comes from that the player gets.
public enum ItemSource { None, Gameplay, Tutorial }

/// What heroes wear, and what the player keeps for them.
public sealed class EquipmentModel
{
    public HeroItemEffect[] GetAllEquippedItemEffects(HeroId heroId) => [];

    public void CreateNewItem(Rarity rarity, EquipmentType type, HeroId heroId, ItemSource source)
        => AppLog.Log($"{rarity} {type} for {heroId}, from {source}");
}

public sealed class EquipmentModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<EquipmentModel>().Shared();
        injectionBinder.BindFromScenes<ItemPickupCardFactory>().Shared();
    }
}
