using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// <summary>Whole numbers from `min` up to, but not including, `max`; only `min` when they are equal.</summary>
public sealed class BaseStatRange
{
    public int min;
    public int max;
}

/// <summary>The recipe of one type of item: a file of content/app/items. Both lists have an entry for each rarity, from Common.</summary>
public sealed class EquipmentConfig : ConfigAsset
{
    public EquipmentType equipmentType;

    /// <summary>The effect that the base stat stands for in a match; None for a type without a base stat.</summary>
    public ItemEffectId baseStatId;
    public List<BaseStatRange> baseStatProgressionValues = [];

    /// <summary>The kinds from which an effect is drawn when an item reaches a rarity.</summary>
    public List<ItemEffectsType> itemEffectsTypeRarityProgression = [];

    /// <summary>Draws a base stat from the rarity's range; 0 for a type without one.</summary>
    public int GetBaseStatValueByRarity(Rarity rarity)
    {
        if (baseStatId == ItemEffectId.None)
            return 0;
        var range = baseStatProgressionValues[(int)rarity - 1];
        return Show.Chance.Integer(range.min, range.max);
    }

    public override void Check(ContentCheck check)
    {
        const int rarities = (int)Rarity.Infinite;
        if (baseStatId != ItemEffectId.None && baseStatProgressionValues.Count < rarities)
            check.Refuse(nameof(baseStatProgressionValues), $"needs a range for each of the {rarities} rarities");
        if (baseStatProgressionValues.Any(range => range.min > range.max))
            check.Refuse(nameof(baseStatProgressionValues), "a range must not end below its start");
        if (itemEffectsTypeRarityProgression.Count < rarities || itemEffectsTypeRarityProgression[0] == ItemEffectsType.Nothing)
            check.Refuse(nameof(itemEffectsTypeRarityProgression), $"needs {rarities} kinds, and the first cannot be Nothing");
    }
}

public sealed class AllEquipmentConfigsCollection : AbstractConfig
{
    public List<EquipmentConfig> EquipmentConfigs { get; init; } = [.. AppContent.All.All.OfType<EquipmentConfig>()];

    public EquipmentConfig? GetEquipmentConfig(EquipmentType type)
    {
        var found = EquipmentConfigs.Find(config => config.equipmentType == type);
        if (found is null)
            AppLog.LogError($"No {type} config found!");
        return found;
    }
}
