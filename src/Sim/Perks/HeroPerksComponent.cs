namespace Cairnfall.Sim;

public partial struct HeroPerksComponent
{
    /// What a player chose at an altar; None for nothing.
    public void PickPerk(Frame frame, HeroPerkId perkId) => throw new NotImplementedException("picking perks");

    /// One of those that the hero may choose from, or none when there are none.
    public HeroPerkId PickRandomPerk(Frame frame)
    {
        var offered = frame.JexResolveList(setOfPerksToChooseFrom);
        var perkId = offered.Count > 0 ? offered[rng.NextInt(0, offered.Count)] : HeroPerkId.None;
        PickPerk(frame, perkId);
        frame.Events.PerkAutoPick(hero, perkId);
        return perkId;
    }

    public void ActivatePerk(Frame frame, HeroPerkId perkId, ParametersCollection parameters) =>
        throw new NotImplementedException("activating perks");

    public readonly bool IsPerkActive(Frame frame, HeroPerkId perkId) =>
        frame.Resolve(perksData).TryGet(perkId, out var perk) && perk.active;
}
