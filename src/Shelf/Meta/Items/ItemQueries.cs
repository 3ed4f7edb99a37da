using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class ItemQueries
{
    extension(ItemMergeModel)
    {
        public static bool CanBeMerged(int firstId, ItemSaveData first, int secondId, ItemSaveData second) => firstId != secondId
            && (first.EquipmentType, first.Rarity, first.HeroId) == (second.EquipmentType, second.Rarity, second.HeroId);
    }

    extension(PlayerSaveModel save)
    {
        public int ItemsCount => save.Items.Count;

        public bool DoesPlayerAlreadyHaveItem(ItemSaveData newItem) => save.Items.ContainsValue(newItem);
    }

    /// <summary>A missing parameter logs an error and reads 0.</summary>
    public static float GetAdditionalParameter(this ItemEffectConfig config, ParameterType type)
    {
        if (!config.parameters.TryGetValue(type, out var value))
            AppLog.LogError($"No {type} parameter in the config of {config.itemEffectId}!");
        return value;
    }
}
