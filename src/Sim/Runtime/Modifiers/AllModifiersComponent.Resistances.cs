/*
 * Keeps a set of sources for each resisted modifier type. While a set has a source, Admits turns
 * away new modifiers of that type; one that is already active runs on.
 */
namespace Cairnfall.Sim;

public partial struct AllModifiersComponent
{
    /// <summary>Several sources may resist the same modifier; each is removed separately.</summary>
    public readonly void ActivateResistance(Frame frame, ModifierType modifierType, ParameterType source)
    {
        var resistances = frame.JexResolveDictionary(resistancesData);
        if (!resistances.TryGet(modifierType, out var resistance))
        {
            resistance.type = modifierType;
            resistance.activeResistanceSources = frame.AllocateHashSet<int>(8).Ptr;
            // Only a new entry needs storing, since sources are added through its pointer to the
            // set.
            resistances.Set(modifierType, resistance);
        }
        frame.Resolve(resistance.activeResistanceSources).Add((int)source);
    }

    public readonly void DeactivateResistance(Frame frame, ModifierType type, ParameterType source)
    {
        if (frame.JexResolveDictionary(resistancesData).TryGet(type, out var resistance))
            frame.Resolve(resistance.activeResistanceSources).Remove((int)source);
    }

    /// <summary>
    /// The entry outlives its last source, so the count decides, not the entry's presence.
    /// </summary>
    public readonly bool IsResistanceActive(Frame frame, ModifierType type) =>
        frame.JexResolveDictionary(resistancesData).TryGet(type, out var resistance)
        && frame.Resolve(resistance.activeResistanceSources).Count > 0;
}
