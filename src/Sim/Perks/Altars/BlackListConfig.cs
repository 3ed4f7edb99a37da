namespace Cairnfall.Sim;

/// Perks that do not go together.
public sealed class BlackListConfig : ConfigAsset
{
    public List<WorldHeroPerksImpossiblePairs> worldPerksCombinations = [];

    /// Each pair excludes in both directions.
    public List<HeroPerksImpossiblePairs> heroPerksCombinations = [];
}

public struct WorldHeroPerksImpossiblePairs
{
    public WorldPerkId PerksFirstType;
    public HeroPerkId PerksSecondType;
}

public struct HeroPerksImpossiblePairs
{
    public HeroPerkId PerksFirstType;
    public HeroPerkId PerksSecondType;
}
