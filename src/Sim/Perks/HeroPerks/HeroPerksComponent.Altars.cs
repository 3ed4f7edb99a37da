namespace Cairnfall.Sim;

// Where a hero has chosen and where it is choosing.
public partial struct HeroPerksComponent
{
    /// From now on the time to choose runs.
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

    /// False when it was there before.
    public readonly bool MarkPerkRandomizerAsVisited(Frame frame, EntityHandle perkRandomizerRef) =>
        frame.JexResolveHashSet(visitedPerkRandomizers).Add(perkRandomizerRef);

    public readonly bool HasVisitedAnyPerkRandomizers(Frame frame) => frame.JexResolveHashSet(visitedPerkRandomizers).Count > 0;

    public readonly bool WasThisPerkRandomizerVisited(Frame frame, EntityHandle perkRandomizerRef) =>
        frame.JexResolveHashSet(visitedPerkRandomizers).Contains(perkRandomizerRef);
}
