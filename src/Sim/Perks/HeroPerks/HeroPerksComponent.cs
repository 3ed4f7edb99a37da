namespace Cairnfall.Sim;

/// The perks that a hero holds, was offered and may still be offered. Perks survive the hero's death.
public partial struct HeroPerksComponent : IComponent
{
    public EntityHandle hero;

    /// Includes perks that have ended.
    [Owned] public FrameDictionaryPtr<HeroPerkId, PerkData> perksData;

    /// The altar at which the hero waits for the others or chooses.
    public EntityHandle activeRandomizerRef;
    [Owned] public FrameHashSetPtr<EntityHandle> visitedPerkRandomizers;

    /// The modules of those altars, by their place in the match. An altar that was unloaded comes back as another entity.
    [Owned] public FrameHashSetPtr<int> visitedModules;

    /// The perks that the hero has picked in this match, in order.
    [Owned] public FrameListPtr<HeroPerkId> currentHeroPerkIdChoice;

    /// The perks currently on offer.
    [Owned] public FrameListPtr<HeroPerkId> setOfPerksToChooseFrom;

    /// Values of HeroPerkId.
    [Owned] public FrameHashSetPtr<int> blackList;

    /// Draws the perk for a player who takes too long.
    public SimRandom rng;
    public Timer maxTimeToPickPerk;

    /// No rule uses it: perksData knows its count.
    public int heroPerkCount;

    /// Applies a player's choice at an altar; None declines. A perk that was not offered is ignored, and the time limit keeps running.
    /// The altar is cleared last, because gates read it when they get the signal.
    public void PickPerk(Frame frame, HeroPerkId perkId)
    {
        SimLog.Log($"Picked perk {perkId}");
        if (perkId == HeroPerkId.None)
            SkipPerk(frame);
        else if (!TryTakePerk(frame, perkId))
            return;
        CleanActivePerkRandomizer();
    }

    /// A random one of the offered perks; None when the offer is empty.
    public HeroPerkId PickRandomPerk(Frame frame)
    {
        var offered = frame.JexResolveList(setOfPerksToChooseFrom);
        var perkId = offered.Count > 0 ? offered[rng.NextInt(0, offered.Count)] : HeroPerkId.None;
        PickPerk(frame, perkId);
        frame.Events.PerkAutoPick(hero, perkId);
        return perkId;
    }

    public readonly bool ValidatePerkChoice(Frame frame, HeroPerkId perkId)
    {
        var offered = frame.JexResolveList(setOfPerksToChooseFrom);
        if (offered.Contains(perkId))
            return true;
        var reason = offered.Count == 0 ? "SetOfPerksToChoose is empty." : "This perk wasn't possible to choose.";
        SimLog.LogError(frame, $"Cant activate perk '{perkId}'. Validation failed. {reason}");
        return false;
    }

    public readonly void ClearSetOfPerksToChoose(Frame frame) => frame.JexResolveList(setOfPerksToChooseFrom).Clear();

    /// An active perk rises by a level. The first two levels are equally strong.
    public readonly void ActivatePerk(Frame frame, HeroPerkId perkId, ParametersCollection parameters)
    {
        var perks = frame.JexResolveDictionary(perksData);
        var level = perks.TryGet(perkId, out var before) && before.active ? before.perkLevel + 1 : 1;
        var values = Replace(frame, perkId, new PerkData { active = true, perkLevel = level });
        foreach (var parameter in parameters.parameters)
            values.Set(parameter.Key, parameter.GetValue(level - 1));
        SimLog.Log($"Perks: {perkId} activated");
        frame.Signals.HeroPerkActivated(hero, perkId);
        frame.Events.PerkActivated(hero, perkId);
    }

    public readonly void DeactivatePerk(Frame frame, HeroPerkId perkId)
    {
        if (IsPerkActive(frame, perkId))
            Replace(frame, perkId, new PerkData { perkLevel = 1 });
    }

    /// Excludes from later offers the perks that conflict with the chosen one.
    public readonly void UpdateHeroHeroBlacklist(Frame frame, HeroPerkId chosenHeroPerkId)
    {
        if (frame.Find(frame.GlobalGameConfig.blackListConfig) is not { } config)
            return;
        var banned = frame.JexResolveHashSet(blackList);
        foreach (var pair in config.heroPerksCombinations)
        {
            if (pair.PerksFirstType == chosenHeroPerkId)
                banned.Add((int)pair.PerksSecondType);
            else if (pair.PerksSecondType == chosenHeroPerkId)
                banned.Add((int)pair.PerksFirstType);
        }
    }

    private readonly void SkipPerk(Frame frame)
    {
        ClearSetOfPerksToChoose(frame);
        frame.Signals.HeroPerkActivationSkipped(hero);
        frame.Events.PerkActivationSkipped(hero);
    }

    private readonly bool TryTakePerk(Frame frame, HeroPerkId perkId)
    {
        if (frame.GetHeroPerkConfig(perkId) is not { } config)
        {
            SimLog.LogError(frame, $"Cant activate perk. Missing perk '{perkId}' config.");
            return false;
        }
        if (!ValidatePerkChoice(frame, perkId))
            return false;
        frame.JexResolveList(currentHeroPerkIdChoice).Add(perkId);
        ClearSetOfPerksToChoose(frame);
        ActivatePerk(frame, perkId, config.parameters);
        UpdateHeroHeroBlacklist(frame, perkId);
        return true;
    }
}

public struct PerkData
{
    public FrameBool active;

    /// The values at the perk's level, plus the state that its rule stores.
    [Owned] public FrameDictionaryPtr<ParameterType, Fixed> parameters;
    public int perkLevel;
}
