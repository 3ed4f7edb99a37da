namespace Cairnfall.Sim;

/// <summary>Perks that do not go together.</summary>
public sealed class BlackListConfig : ConfigAsset
{
    public List<WorldHeroPerksImpossiblePairs> worldPerksCombinations = [];

    /// <summary>Each pair excludes in both directions.</summary>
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
