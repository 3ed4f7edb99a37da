/*
 * Holds the catalogue of world perks and finds a perk's settings by its id. Complete fills the
 * list from the folder, and the first lookup turns that list into a dictionary that later lookups
 * reuse. Complete therefore has to run before the first call of GetWorldPerkById.
 */
namespace Cairnfall.Sim;

public sealed class AllWorldPerksCollection : ConfigAsset
{
    /// <summary>Holds a file for each perk, from which the rows follow.</summary>
    public string folder = "";

    /// <summary>
    /// Complete replaces the whole list, so rows put in by other means do not outlast it.
    /// </summary>
    public List<WorldPerkConfigRefWithInfo> perks = [];

    /// <summary>
    /// Built on first use and then kept; later changes to the list do not reach it.
    /// </summary>
    private Dictionary<WorldPerkId, WorldPerkConfigRefWithInfo> Rows => field ??= Catalogue.Of(perks, row => row.PerkId);

    /// <summary>
    /// Null when no row has this id, so callers must allow for a perk without settings.
    /// </summary>
    public WorldPerkConfigRefWithInfo? GetWorldPerkById(WorldPerkId id) => Rows.GetValueOrDefault(id);

    public override void Complete(ContentCheck content) => perks = Catalogue.Gather<WorldPerkId, PerkConfig, WorldPerkConfigRefWithInfo>(
        content, folder, static (id, perk) => new() { PerkId = id, perkConfigRef = perk });
}

/// <summary>
/// Pairs a perk's id with the reference to its settings; the id is the key of the lookup.
/// </summary>
public sealed class WorldPerkConfigRefWithInfo
{
    public WorldPerkId PerkId;
    public AssetId<PerkConfig> perkConfigRef;
}
