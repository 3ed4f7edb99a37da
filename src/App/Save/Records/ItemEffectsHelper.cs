using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public static class ItemEffectsHelper
{
    /// <summary>HeroId None, on either side, fits every hero.</summary>
    public static bool IsHeroCompatible(HeroId itemHero, HeroId heroToCheck)
        => heroToCheck == HeroId.None || itemHero == HeroId.None || itemHero == heroToCheck;
}
