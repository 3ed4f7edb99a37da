namespace Cairnfall.Sim;

/// Keeps the lists from which heroes choose their perks, and chooses for players who take too long.
public sealed class HeroPerksSystem : TickSystem, IComponentAdded<HeroPerksComponent>, IComponentRemoved<HeroPerksComponent>
{
    /// A hero cannot walk while choosing at an altar, so the choice always ends when its time is over.
    public override void Update(Frame frame)
    {
        foreach (var (entity, perks) in frame.Each<HeroPerksComponent>())
        {
            if (!perks.Value.maxTimeToPickPerk.IsCountingCompleted(frame))
                continue;
            perks.Value.PickRandomPerk(frame);
            if (frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
                modifiers.Value.DeactivateModifierManually(frame, ModifierType.SteeringDisabled);
        }
    }

    public void OnAdded(Frame frame, EntityHandle entity, ref HeroPerksComponent perks)
    {
        perks.visitedPerkRandomizers = frame.JexAllocateHashSet(perks.visitedPerkRandomizers, 8).Ptr;
        perks.currentHeroPerkIdChoice = frame.JexAllocateList(perks.currentHeroPerkIdChoice, 8).Ptr;
        perks.setOfPerksToChooseFrom = frame.JexAllocateList(perks.setOfPerksToChooseFrom, 8).Ptr;
        perks.blackList = frame.JexAllocateHashSet(perks.blackList, 8).Ptr;
    }

    public void OnRemoved(Frame frame, EntityHandle entity, ref HeroPerksComponent perks)
    {
        frame.JexFreeHashSet(perks.visitedPerkRandomizers);
        frame.JexFreeList(perks.currentHeroPerkIdChoice);
        frame.JexFreeList(perks.setOfPerksToChooseFrom);
        frame.JexFreeHashSet(perks.blackList);
        perks.visitedPerkRandomizers = default;
        perks.blackList = default;
        perks.currentHeroPerkIdChoice = default;
        perks.setOfPerksToChooseFrom = default;
    }
}
