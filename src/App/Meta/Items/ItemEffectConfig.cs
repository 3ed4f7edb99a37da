using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// <summary>The range from which an effect's strength is drawn. Both ends are possible.</summary>
public sealed class EffectRange
{
    public float min;
    public float max;
}

/// <summary>The strengths that several effects share: a file of content/app/items/ladders.</summary>
public sealed class ItemEffectLadder : ConfigAsset
{
    /// <summary>One for each rarity, from Common; the last also serves the rarities beyond the list.</summary>
    public List<EffectRange> ranges = [];

    public EffectRange At(Rarity rarity) => ranges[Math.Clamp((int)rarity - 1, 0, ranges.Count - 1)];

    public override void Check(ContentCheck check)
    {
        if (ranges.Count == 0 || ranges.Any(range => range.min > range.max))
            check.Refuse(nameof(ranges), "needs at least one range, and none may end below its start");
    }
}

public sealed class ItemEffectConfig
{
    public ItemEffectId itemEffectId;

    /// <summary>None: the items of every hero can draw it.</summary>
    public HeroId heroId;
    public AssetId<ItemEffectLadder> ladder;

    /// <summary>Handed to the match beside the effect's strength.</summary>
    public Dictionary<ParameterType, float> parameters = [];

    public EffectRange GetValueByRarity(Rarity rarity) => AppContent.All.Find(ladder)!.At(rarity);
}
