namespace Cairnfall.Sim;

public partial struct HeroPerksComponent
{
    /// What a player chose at an altar; None for nothing.
    public void PickPerk(Frame frame, HeroPerkId perkId) => throw new NotImplementedException("picking perks");

    public void ActivatePerk(Frame frame, HeroPerkId perkId, ParametersCollection parameters) =>
        throw new NotImplementedException("activating perks");

    public readonly bool IsPerkActive(Frame frame, HeroPerkId perkId) =>
        frame.Resolve(perksData).TryGet(perkId, out var perk) && perk.active;
}
