namespace Cairnfall.Sim;

/// <summary>An altar where heroes choose perks.</summary>
public partial struct PerkRandomizer : IComponent
{
    private const int PerksOnOffer = 3;

    /// <summary>At its end every hero gets its offer wherever it stands. Runs after the hint if all are on the altar's bridge.</summary>
    public Timer forceVisitPerkRandomizerTimer;

    /// <summary>Runs while some heroes wait for the others.</summary>
    public Timer allHeroesHintTimer;

    /// <summary>Set when a hero had to be fetched onto the altar's bridge. The first player at the altar then opens all offers.</summary>
    public FrameBool waitsForNobody;

    /// <summary>Templates fill it; no rule reads it.</summary>
    public int perkCount;

    /// <summary>Dead heroes have to choose as well.</summary>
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

    /// <summary>Adds up to three different perks to the hero's offer, drawn with the hero's own generator.</summary>
    public static void RandomizePerksForHero(Frame frame, EntityHandle heroEntityRef, in HeroPerksComponent component)
    {
        if (!frame.TryGet<Hero>(heroEntityRef, out var hero))
            return;
        if (frame.Find(frame.GlobalGameConfig.blackListConfig) is { } blackListConfig)
            UpdateWorldHeroBlacklist(frame.Global.currentWorldPerk, frame.JexResolveHashSet(component.blackList), blackListConfig);
        var heroConfig = frame.Find(hero.Value.heroConfig)!;
        for (var pass = 0; pass < PerksOnOffer; pass++)
        {
            using var candidates = frame.Rent<HeroPerksPossibilityStruct>();
            foreach (var entry in frame.RuntimeConfig.heroPerks)
            {
                if (CanBeOffered(frame, entry.PerkId, heroConfig, component))
                    candidates.Add(entry);
            }
            var drawn = GenericWeightedRandomizer.Next<HeroPerksPossibilityStruct>(ref hero.Value.heroRNG, candidates.Items).PerkId;
            if (drawn != HeroPerkId.None)
                frame.JexResolveList(component.setOfPerksToChooseFrom).Add(drawn);
            SimLog.Log($"ChosenPerk hero :{drawn}");
        }
    }

    private static bool CanBeOffered(Frame frame, HeroPerkId perkId, HeroConfig heroConfig, in HeroPerksComponent component) =>
        frame.GetHeroPerkConfig(perkId) is { } perkConfig
        && HaventOtherHeroId(perkConfig, heroConfig)
        && WasntChosen(frame.JexResolveList(component.currentHeroPerkIdChoice), perkId)
        && WasntDrawn(frame.JexResolveList(component.setOfPerksToChooseFrom), perkId)
        && IsNotOnBlacklist(perkId, frame.JexResolveHashSet(component.blackList));

    private static bool HaventOtherHeroId(PerkConfig perkConfig, HeroConfig heroConfig) =>
        perkConfig.GetHeroId() is not { } reservedFor || reservedFor == heroConfig.heroId;

    private static bool WasntChosen(FrameList<HeroPerkId> chosenHeroPerks, HeroPerkId perkId) => !chosenHeroPerks.Contains(perkId);

    private static bool WasntDrawn(FrameList<HeroPerkId> drawnHeroPerks, HeroPerkId perkId) => !drawnHeroPerks.Contains(perkId);

    private static bool IsNotOnBlacklist(HeroPerkId perkId, FrameHashSet<int> blackList) => !blackList.Contains((int)perkId);

    private static void UpdateWorldHeroBlacklist(WorldPerkId worldPerkId, FrameHashSet<int> blackList, BlackListConfig blackListConfig)
    {
        foreach (var pair in blackListConfig.worldPerksCombinations)
        {
            if (pair.PerksFirstType != worldPerkId)
                continue;
            blackList.Add((int)pair.PerksSecondType);
            SimLog.Log($"[TEST] PerkRandomizerSystem UpdateBlacklist PerksSecondType {pair.PerksSecondType}");
        }
    }
}
