namespace Cairnfall.Sim;

/// <summary>The perks that a hero holds, was offered and may still be offered. Perks survive the hero's death.</summary>
public partial struct HeroPerksComponent : IComponent
{
    public EntityHandle hero;

    /// <summary>Includes perks that have ended.</summary>
    [Owned] public FrameDictionaryPtr<HeroPerkId, PerkData> perksData;

    /// <summary>The altar at which the hero waits for the others or chooses.</summary>
    public EntityHandle activeRandomizerRef;
    [Owned] public FrameHashSetPtr<EntityHandle> visitedPerkRandomizers;

    /// <summary>The modules of the visited altars, by place in the match. An unloaded altar comes back as another entity.</summary>
    [Owned] public FrameHashSetPtr<int> visitedModules;

    /// <summary>The perks that the hero has picked in this match, in order.</summary>
    [Owned] public FrameListPtr<HeroPerkId> currentHeroPerkIdChoice;

    /// <summary>The perks currently on offer.</summary>
    [Owned] public FrameListPtr<HeroPerkId> setOfPerksToChooseFrom;

    /// <summary>Values of HeroPerkId.</summary>
    [Owned] public FrameHashSetPtr<int> blackList;

    /// <summary>Draws the perk for a player who takes too long.</summary>
    public SimRandom rng;
    public Timer maxTimeToPickPerk;

    /// <summary>No rule uses it: perksData knows its count.</summary>
    public int heroPerkCount;

    /// <summary>
    /// Applies a player's choice at an altar; None declines. A perk that was not offered is ignored, and the time limit keeps running.
    /// The altar is cleared last, because gates read it when they get the signal.
    /// </summary>
    public void PickPerk(Frame frame, HeroPerkId perkId)
    {
        SimLog.Log($"Picked perk {perkId}");
        if (perkId == HeroPerkId.None)
            SkipPerk(frame);
        else if (!TryTakePerk(frame, perkId))
            return;
        CleanActivePerkRandomizer();
    }

    /// <summary>A random one of the offered perks; None when the offer is empty.</summary>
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

    /// <summary>An active perk rises by a level. The first two levels are equally strong.</summary>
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

    /// <summary>Excludes from later offers the perks that conflict with the chosen one.</summary>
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

    /// <summary>The values at the perk's level, plus the state that its rule stores.</summary>
    [Owned] public FrameDictionaryPtr<ParameterType, Fixed> parameters;
    public int perkLevel;
}
