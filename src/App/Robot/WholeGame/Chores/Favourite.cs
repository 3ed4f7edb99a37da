using Cairnfall.App.Meta;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

internal static class Favourite
{
    extension(HeroModel heroes)
    {
        /// <summary>The hero of the highest level; of equals, the one that came first.</summary>
        public HeroId MainHero => heroes.GetAllUnlockedHeroesIds().MaxBy(heroes.GetHeroLevel);

        public int LevelsBehind(HeroId hero) => heroes.GetHeroLevel(heroes.MainHero) - heroes.GetHeroLevel(hero);
    }
}
