using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// The check of the configuration that the room's master has handed out.
internal static class AgreedMatch
{
    /// Null if `agreed` can be played here. `own` was built here from the room's mode and recipe, whose scenes are already loaded.
    public static string? FindFault(RuntimeConfig agreed, RuntimeConfig own)
        => RuntimeConfigCheck.FindFault(agreed, SimulationAssets.All)
            ?? (agreed.CurrentGameMode != own.CurrentGameMode ? "CurrentGameMode: the room has another" : null)
            ?? (!MapsOf(agreed).SequenceEqual(MapsOf(own)) ? "proceduralMap: the room has another" : null);

    private static IEnumerable<AssetId> MapsOf(RuntimeConfig config) => config.proceduralMap.modules.Select(module => module.mapAssetRef);
}
