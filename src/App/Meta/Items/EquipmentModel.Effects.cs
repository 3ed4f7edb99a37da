using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public sealed partial class EquipmentModel
{
    /// <summary>What a hero takes into a match: the weapon's effects, then the armor's. Equal effects of the two are not summed.</summary>
    public HeroItemEffect[] GetAllEquippedItemEffects(HeroId heroId) =>
    [
        .. GetCombinedItemEffects(GetEquippedItem(heroId, EquipmentType.Weapon)),
        .. GetCombinedItemEffects(GetEquippedItem(heroId, EquipmentType.Armor)),
    ];

    /// <summary>
    /// The base stat first, then each effect once, with the sum of its strengths. Empty for an unknown id. Effects of a later version are
    /// left out: a match refuses the whole equipment for one of them.
    /// </summary>
    public List<HeroItemEffect> GetCombinedItemEffects(int itemId)
    {
        List<HeroItemEffect> combined = [];
        if (!playerSaveModel.TryGetItemById(itemId, out var item))
            return combined;
        if (equipmentConfigs.GetEquipmentConfig(item.EquipmentType) is { baseStatId: not ItemEffectId.None and var baseStatId })
            combined.Add(new HeroItemEffect(baseStatId, item.BaseStat));
        foreach (var effect in item.ItemEffects?.Where(effect => Enum.IsDefined(effect.ItemEffectId)) ?? [])
            Combine(combined, effect.ItemEffectId, ToFixed(effect.Stat));
        return combined;
    }

    public HeroItemEffectParameter[] GetItemEffectParameters(ItemEffectId itemEffectId)
        => [.. (itemEffectsConfigs.GetItemEffectConfig(itemEffectId)?.parameters ?? [])
            .Select(parameter => new HeroItemEffectParameter(parameter.Key, ToFixed(parameter.Value)))];

    private void Combine(List<HeroItemEffect> combined, ItemEffectId id, Fixed stat)
    {
        var index = combined.FindIndex(effect => effect.itemEffectId == id);
        if (index >= 0)
        {
            combined[index] = combined[index] with { effectStat = combined[index].effectStat + stat };
            return;
        }
        combined.Add(new HeroItemEffect(id, stat, GetItemEffectParameters(id)));
        AppLog.Log($"Add effect {id}");
    }

    /// <summary>Truncates towards zero.</summary>
    private static Fixed ToFixed(float value) => Fixed.FromRaw((long)(value * Fixed.One.Raw));
}
