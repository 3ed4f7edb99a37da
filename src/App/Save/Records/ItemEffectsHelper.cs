using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public static class ItemEffectsHelper
{
    /// HeroId None, on either side, fits every hero.
    public static bool IsHeroCompatible(HeroId itemHero, HeroId heroToCheck)
        => heroToCheck == HeroId.None || itemHero == HeroId.None || itemHero == heroToCheck;
}
