namespace Cairnfall.Sim;

// The values of a hero's perks, and the state that their rules store with them.
public partial struct HeroPerksComponent
{
    public readonly bool IsPerkActive(Frame frame, HeroPerkId perkId) =>
        frame.Resolve(perksData).TryGet(perkId, out var perk) && perk.active;

    /// <summary>Also returns the data of a perk that has ended; null for one that the hero never had.</summary>
    public readonly PerkData? GetPerkData(Frame frame, HeroPerkId perkId)
    {
        if (frame.JexResolveDictionary(perksData).TryGet(perkId, out var perk))
            return perk;
        SimLog.LogError($"[HeroPerksComponent] There is no perk data for perk '{perkId}'.");
        return null;
    }

    /// <summary>0 when the parameter is missing or the perk has ended.</summary>
    public readonly Fixed GetPerkValue(Frame frame, HeroPerkId perkId, ParameterType parameter)
    {
        if (GetPerkData(frame, perkId) is not { } perk)
            return 0;
        if (!frame.Resolve(perk.parameters).TryGet(parameter, out var value))
            SimLog.LogError(frame, $"[HeroPerksComponent] There is no parameter '{parameter}' in dictionary of perk '{perkId}'.");
        return value;
    }

    /// <summary>All parameters, for a modifier that copies them.</summary>
    public readonly FrameDictionaryPtr<ParameterType, Fixed> GetPerkParameters(Frame frame, HeroPerkId perkId) =>
        GetPerkData(frame, perkId)?.parameters ?? default;

    public readonly void SetPerkParameter(Frame frame, HeroPerkId perkId, ParameterType key, Fixed value)
    {
        if (GetPerkData(frame, perkId) is { } perk)
            frame.Resolve(perk.parameters).Set(key, value);
    }

    /// <summary>Replaces the perk's record and returns its parameter table for the caller to fill.</summary>
    private readonly FrameDictionary<ParameterType, Fixed> Replace(Frame frame, HeroPerkId perkId, PerkData perk)
    {
        var perks = frame.JexResolveDictionary(perksData);
        if (perks.TryGet(perkId, out var before))
            FreeParameters(frame, before);
        var values = frame.AllocateDictionary<ParameterType, Fixed>(8);
        perk.parameters = values.Ptr;
        perks.Set(perkId, perk);
        return values;
    }

    private static void FreeParameters(Frame frame, in PerkData perk)
    {
        if (!perk.parameters.IsNull)
            frame.JexFreeDictionary(perk.parameters);
    }
}
