namespace Cairnfall.Sim;

/// An altar where heroes choose perks.
public struct PerkRandomizer : IComponent
{
    public int perkCount;
    public Timer forceVisitPerkRandomizerTimer;
    public Timer allHeroesHintTimer;

    /// Dead heroes have to choose as well.
    public static bool DidEveryonePickPerk(Frame frame, EntityHandle entityRef)
    {
        foreach (var hero in frame.Each<HeroPerksComponent>())
        {
            if (!hero.Value.WasThisPerkRandomizerVisited(frame, entityRef)
                || frame.JexResolveList(hero.Value.setOfPerksToChooseFrom).Count > 0)
                return false;
        }
        return true;
    }
}
