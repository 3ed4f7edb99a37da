using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Gives the player items on which to try out effects.</summary>
public sealed class EffectSamples(AllEquipmentConfigsCollection equipmentConfigs, AllItemEffectsConfigCollection itemEffectsConfigs,
    PlayerSaveModel playerSaveModel, HeroModel heroModel)
{
    private const float CustomPercent = 50;

    /// <summary>One Common item of the current hero for each effect of these kinds, without signals.</summary>
    public void CreateCommonItems(EquipmentType equipmentType, ItemEffectsType itemEffectsType, bool customPercent)
    {
        var heroId = heroModel.CurrentHeroId;
        foreach (var effect in itemEffectsConfigs.GetItemEffectConfigsListByItemEffectsTypeForHero(itemEffectsType, heroId))
            playerSaveModel.SaveItem(playerSaveModel.GetItemId(), CreateCommonItem(equipmentType, heroId, effect, customPercent));
    }

    /// <summary>With `customPercent` the effect's strength is 50 instead of a drawn one.</summary>
    public ItemSaveData CreateCommonItem(EquipmentType equipmentType, HeroId heroId, ItemEffectConfig itemEffectConfig, bool customPercent)
    {
        var item = ItemsFactory.NewRecord(equipmentConfigs.GetEquipmentConfig(equipmentType)!, Rarity.Common, heroId);
        var effect = customPercent
            ? new ItemEffectData(itemEffectConfig.itemEffectId, Rarity.Common, CustomPercent)
            : ItemsFactory.CreateNewItemEffectData(Rarity.Common, itemEffectConfig);
        return item with { ItemEffects = [effect] };
    }
}
