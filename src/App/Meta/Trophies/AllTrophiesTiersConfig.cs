using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.Meta;

/// All trophy tiers, tutorial tiers included.
public sealed class AllTrophiesTiersConfig(IEnumerable<TrophiesTierConfig> configs, IEnumerable<TrophiesTierConfig>? configsB = null)
    : AbstractConfig
{
    /// By their lower bound; equal bounds keep their order.
    public IReadOnlyList<TrophiesTierConfig> OrderedConfigs { get; } = [.. configs.OrderBy(tier => tier.minTrophies)];

    /// The tiers for the B side of a progression test. No such test runs.
    public IReadOnlyList<TrophiesTierConfig> OrderedConfigsB { get; } = [.. (configsB ?? []).OrderBy(tier => tier.minTrophies)];

    /// One for each tutorial match, in the order of play.
    public IReadOnlyList<TutorialTrophiesTierConfig> TutorialTiers => field ??= [.. OrderedConfigs.OfType<TutorialTrophiesTierConfig>()];

    /// Tier 1 first.
    public IReadOnlyList<TrophiesTierConfig> RegularTiers => field ??= [.. OrderedConfigs.Except(TutorialTiers)];

    /// The tutorial tiers share their bounds, so the names of their files order them.
    public static AllTrophiesTiersConfig From(AssetDatabase assets)
        => new(assets.All.OfType<TrophiesTierConfig>().OrderBy(tier => tier.Path, StringComparer.Ordinal));

    /// The first tier whose band holds the trophies; otherwise the last.
    public TrophiesTierConfig GetTrophiesTierConfig(int trophies)
        => OrderedConfigs.FirstOrDefault(tier => tier.Holds(trophies)) ?? OrderedConfigs[^1];

    /// The number of the regular tier that holds the trophies, from 1; 0 if none does.
    public int GetLevel(int trophies)
    {
        for (var i = 0; i < RegularTiers.Count; i++)
        {
            if (RegularTiers[i].Holds(trophies))
                return i + 1;
        }
        return 0;
    }

    /// The stage that a map is played at. Stage 0 has lessons and no altars, which suits the first tutorial's map only.
    public int GetGameStage(IReadOnlyList<string> recipe, int playerStage)
        => TutorialTiers is [var first, ..] && recipe.SequenceEqual(SimulationAssets.PathsOf(SimulationAssets.Find(first.map)!.modules))
            ? 0
            : int.Max(playerStage, 1);
}
