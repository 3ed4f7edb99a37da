namespace Cairnfall.Sim;

// The altars that a hero has visited, and the one at which it waits or chooses.
public partial struct HeroPerksComponent
{
    /// <summary>The hero has an open offer. Its player sees the cards instead of the fight.</summary>
    public readonly bool IsChoosing => maxTimeToPickPerk.IsStarted();

    /// <summary>Also starts the time limit for the choice.</summary>
    public void SetActivePerkRandomizer(Frame frame, EntityHandle perkRandomizerRef)
    {
        activeRandomizerRef = perkRandomizerRef;
        maxTimeToPickPerk.SetAndStartTimer(frame, frame.GlobalGameConfig.heroData.maxTimeToPickPerk);
    }

    public void CleanActivePerkRandomizer()
    {
        activeRandomizerRef = EntityHandle.None;
        maxTimeToPickPerk.StopTimer();
    }

    /// <summary>False when the altar was visited before.</summary>
    public readonly bool MarkPerkRandomizerAsVisited(Frame frame, EntityHandle perkRandomizerRef)
    {
        if (WasThisPerkRandomizerVisited(frame, perkRandomizerRef))
            return false;
        if (frame.TryGet<MapEntity>(perkRandomizerRef, out var place))
            frame.JexResolveHashSet(visitedModules).Add(place.Value.moduleIndex);
        return frame.JexResolveHashSet(visitedPerkRandomizers).Add(perkRandomizerRef);
    }

    public readonly bool HasVisitedAnyPerkRandomizers(Frame frame) => frame.JexResolveHashSet(visitedPerkRandomizers).Count > 0;

    /// <summary>Also true for an altar that has come back with its module.</summary>
    public readonly bool WasThisPerkRandomizerVisited(Frame frame, EntityHandle perkRandomizerRef) =>
        frame.JexResolveHashSet(visitedPerkRandomizers).Contains(perkRandomizerRef)
        || (frame.TryGet<MapEntity>(perkRandomizerRef, out var place)
            && frame.JexResolveHashSet(visitedModules).Contains(place.Value.moduleIndex));
}
