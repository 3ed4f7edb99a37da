using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The levels and upgrade costs of heroes.
public sealed class HeroCardsProgressionConfig : AbstractConfig
{
    /// All rarities start at the same level.
    public int GetHeroStartingLevel(HeroRarity heroRarity) => 1;
}
