/*
 * Tells whether the perk choice at one randomizer is finished, by asking the perk component of
 * each hero.
 */
namespace Cairnfall.Sim;

public partial struct PerkRandomizer
{
    /// Also the dead choose.
    public static bool DidEveryonePickPerk(Frame frame, EntityHandle entityRef)
    {
        foreach (var hero in frame.Each<HeroPerksComponent>())
        {
            // Both tests are needed: a hero that has not been here yet may have an empty list, and
            // one that has been here may still have perks to choose from. A single such hero makes
            // the answer false.
            if (!hero.Value.WasThisPerkRandomizerVisited(frame, entityRef)
                || frame.JexResolveList(hero.Value.setOfPerksToChooseFrom).Count > 0)
                return false;
        }
        // Also reached when no entity has a HeroPerksComponent, so without heroes the answer is
        // true.
        return true;
    }
}
