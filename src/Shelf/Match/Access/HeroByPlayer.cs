/*
 * Finds a player's hero by searching the heroes of the current frame, and also answers null when
 * there is no frame.
 */
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class HeroByPlayer
{
    extension(KelSimulation)
    {
        /// <summary>Null until the player has joined.</summary>
        public static EntityHandle? TryGetRealPlayerHero(string playerId)
        {
            if (KelSimulation.Frame is not { } frame)
                return null;
            foreach (var hero in frame.Each<Hero>())
            {
                // For the local account a matching id is not enough: the entity must also be the
                // local hero.
                if (hero.Value.playerId.ToString() == playerId && (playerId != GameplayAPI.AccountID || hero.Entity.IsLocalHeroEntity))
                    return hero.Entity;
            }
            return null;
        }
    }
}
