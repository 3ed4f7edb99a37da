namespace Cairnfall.Sim;

// What happens when a hero does not come to an altar: a player who has left the keyboard must not keep the others on a bridge.
public sealed partial class PerkRandomizerSystem
{
    /// A hero that was fetched onto a bridge counts as being at its altar.
    public void HeroForcedTeleport(Frame frame, EntityHandle owner, FixedVec3 position, EntityHandle gateEntityRef)
    {
        if (!frame.TryGet<Gate>(gateEntityRef, out var gate))
            return;
        foreach (var (_, altar, place) in frame.Each<PerkRandomizer, MapEntity>())
        {
            if (place.Value.moduleIndex == gate.Value.moduleIndex)
                altar.Value.waitsForNobody = true;
        }
    }

    /// For heroes that are about to be brought past altars at which others have chosen: they get their offer where they stand. False if
    /// nobody has missed one.
    public static bool OfferWhatIsMissed(Frame frame, Fixed beforeZ)
    {
        foreach (var (altarRef, _, place) in frame.Each<PerkRandomizer, SimTransform>())
        {
            if (place.Value.Position.Z < beforeZ && !IsReplacedByWorldPerk(frame, altarRef) && WasVisitedByOnlySome(frame, altarRef))
            {
                OfferToAllHeroes(frame, altarRef);
                return true;
            }
        }
        return false;
    }

    private static bool WasVisitedByOnlySome(Frame frame, EntityHandle altarRef)
    {
        bool anyHas = false, anyHasNot = false;
        foreach (var perks in frame.Each<HeroPerksComponent>())
        {
            var has = perks.Value.WasThisPerkRandomizerVisited(frame, altarRef);
            anyHas |= has;
            anyHasNot |= !has;
        }
        return anyHas && anyHasNot;
    }

    /// Bots wait at an altar, too, but do not make it offer perks before all heroes are there.
    private static bool IsPlayerWaiting(Frame frame, EntityHandle altarRef)
    {
        foreach (var (heroRef, perks) in frame.Each<HeroPerksComponent>())
        {
            if (perks.Value.activeRandomizerRef == altarRef && frame.HasNot<Bot>(heroRef))
                return true;
        }
        return false;
    }

    private static void HintWaitingHeroes(Frame frame, EntityHandle altarRef, ref PerkRandomizer altar)
    {
        foreach (var (heroRef, perks) in frame.Each<HeroPerksComponent>())
        {
            if (perks.Value.activeRandomizerRef == altarRef)
                frame.Events.NotAllHeroesInPerkRoom(heroRef);
        }
        if (IsPlayerWaiting(frame, altarRef) && AreAllHeroesOnBridge(frame, altarRef))
            altar.forceVisitPerkRandomizerTimer.SetAndStartTimer(frame, frame.GlobalGameConfig.heroData.forceVisitPerkRandomizerAfter);
    }

    /// The entrance of a bridge has shut behind the last hero. The start module has no such gate.
    private static bool AreAllHeroesOnBridge(Frame frame, EntityHandle altarRef)
    {
        foreach (var gate in frame.Each<Gate>())
        {
            if (gate.Value is { gateType: SimGateType.PerksRoom, gateFunction: SimGateFunction.Entrance }
                && gate.Value.moduleIndex == frame.Get<MapEntity>(altarRef).moduleIndex)
                return gate.Value.locked;
        }
        return false;
    }
}
