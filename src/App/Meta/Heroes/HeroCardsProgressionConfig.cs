using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// What heroes cost and how they grow.
public sealed class HeroCardsProgressionConfig : AbstractConfig
{
    /// Seldom ones begin where all begin.
    public int GetHeroStartingLevel(HeroRarity heroRarity) => 1;
}
