using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// The range from which an effect's strength is drawn. Both ends are possible.
public sealed class EffectRange
{
    public float min;
    public float max;
}

/// The strengths that several effects share: a file of content/app/items/ladders.
public sealed class ItemEffectLadder : ConfigAsset
{
    /// One for each rarity, from Common; the last also serves the rarities beyond the list.
    public List<EffectRange> ranges = [];

    public EffectRange At(Rarity rarity) => ranges[Math.Clamp((int)rarity - 1, 0, ranges.Count - 1)];

    public override void Check(ContentCheck check)
    {
        if (ranges.Count == 0 || ranges.Any(range => range.min > range.max))
            check.Refuse(nameof(ranges), "needs at least one range, and none may end below its start");
    }
}

/// One effect that items can draw.
public sealed class ItemEffectConfig
{
    public ItemEffectId itemEffectId;

    /// None: the items of every hero can draw it.
    public HeroId heroId;
    public AssetId<ItemEffectLadder> ladder;

    /// Handed to the match beside the effect's strength.
    public Dictionary<ParameterType, float> parameters = [];

    public EffectRange GetValueByRarity(Rarity rarity) => AppContent.All.Find(ladder)!.At(rarity);
}
