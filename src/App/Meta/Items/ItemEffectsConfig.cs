using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

[Flags]
public enum ItemEffectsType
{
    Nothing = 1,
    Offensive = 2,
    Defensive = 4,
    Neutral = 8,
    OffensiveAndDefensive = Offensive | Defensive,
    OffensiveAndNeutral = Offensive | Neutral,
    DefensiveAndNeutral = Defensive | Neutral,
    Everything = Offensive | Defensive | Neutral,
}

/// <summary>The effects of one kind: a file of content/app/items. An effect for several heroes, but not all, has a row for each.</summary>
public sealed class ItemEffectsConfig : ConfigAsset
{
    public ItemEffectsType itemEffectsType;
    public List<ItemEffectConfig> effects = [];

    public override void Check(ContentCheck check)
    {
        var words = check.Assets.Find<Words>("words/item-effects");
        foreach (var (index, effect) in effects.Index())
        {
            if (effect.ladder.IsNone)
                check.Refuse($"effects.{index}", $"{effect.itemEffectId} needs a ladder");
            if (words?.entries.ContainsKey(effect.itemEffectId.ToString()) != true)
                check.Refuse($"effects.{index}", $"{effect.itemEffectId} has no entry in words/item-effects");
        }
    }
}

public sealed class AllItemEffectsConfigCollection : AbstractConfig
{
    public List<ItemEffectsConfig> ItemEffectsConfigs { get; init; }
        = [.. AppContent.All.All.OfType<ItemEffectsConfig>().OrderBy(list => list.itemEffectsType)];

    /// <summary>The first row of the effect.</summary>
    public ItemEffectConfig? GetItemEffectConfig(ItemEffectId id)
    {
        var found = ItemEffectsConfigs.SelectMany(list => list.effects).FirstOrDefault(effect => effect.itemEffectId == id);
        if (found is null)
            AppLog.LogError($"No {id} config found!");
        return found;
    }

    public bool IsHeroSpecific(ItemEffectId id) => GetItemEffectConfig(id) is { heroId: not HeroId.None };

    /// <summary>A new list of all effects whose kinds lie within `kinds`, without those reserved for other heroes.</summary>
    public List<ItemEffectConfig> GetItemEffectConfigsListByItemEffectsTypeForHero(ItemEffectsType kinds, HeroId heroId)
        => kinds == ItemEffectsType.Nothing ? [] : ItemEffectsConfigs
            .Where(list => kinds.HasFlag(list.itemEffectsType))
            .SelectMany(list => list.effects)
            .Where(effect => ItemEffectsHelper.IsHeroCompatible(effect.heroId, heroId))
            .ToList();
}
