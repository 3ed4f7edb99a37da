/*
 * Pairs a blessing's id with its icon, and makes the pairs searchable through the base collection,
 * which takes its keys from IdOf.
 */
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// How the interface shows a blessing.
public sealed record HeroPerkViewConfig(HeroPerkId HeroPerkId, Icon PerkIcon);

public sealed class AllHeroPerksViewCollection : AllViewConfigsCollection<HeroPerkId, HeroPerkViewConfig>
{
    protected override HeroPerkId IdOf(HeroPerkViewConfig config) => config.HeroPerkId;
}
