using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// Settings common to all matches.
public sealed class MatchmakingConfig : AbstractConfig
{
    public AssetId SimulationConfig { get; init; } = Sim.SimulationConfig.DEFAULT_ID;

    /// The simulation loads its modules by the same settings.
    public AssetId<MapLoaderConfig> MapLoaderConfig { get; init; } = new(AssetId.Of("match/map-loader"));
}
