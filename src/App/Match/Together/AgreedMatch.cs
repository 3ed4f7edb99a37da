using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>The check of the configuration that the room's master has handed out.</summary>
internal static class AgreedMatch
{
    /// <summary>Null if `agreed` can be played here. `own` was built from the room's mode and recipe, whose scenes are loaded.</summary>
    public static string? FindFault(RuntimeConfig agreed, RuntimeConfig own)
        => RuntimeConfigCheck.FindFault(agreed, SimulationAssets.All)
            ?? (agreed.CurrentGameMode != own.CurrentGameMode ? "CurrentGameMode: the room has another" : null)
            ?? (!MapsOf(agreed).SequenceEqual(MapsOf(own)) ? "proceduralMap: the room has another" : null);

    private static IEnumerable<AssetId> MapsOf(RuntimeConfig config) => config.proceduralMap.modules.Select(module => module.mapAssetRef);
}
