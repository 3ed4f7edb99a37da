using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.Match;

/// Knows which modules of the recipe should be loaded.
public sealed class MapLoadingSupervisor
{
    [Inject] private readonly Game game = null!;
    [Inject] private readonly MatchmakingConfig matchmakingConfig = null!;

    /// By place in the recipe. None before the first load.
    private bool[]? wanted;

    public bool Wants(int index) => wanted?[index] ?? false;

    /// At first the beginning of the map, later what the match itself has loaded.
    public (List<int> ToLoad, List<int> ToUnload) GetModulesToLoad()
    {
        if (wanted is null)
        {
            wanted = new bool[game.MapRecipe!.Count];
            return Follow(0, SimulationAssets.Find(matchmakingConfig.MapLoaderConfig)!.countOfModulesLoadedOnStart);
        }
        return KelSimulation.Frame is { } frame ? Follow(frame.Global.DynamicMapData.from, frame.Global.DynamicMapData.to) : ([], []);
    }

    private (List<int> ToLoad, List<int> ToUnload) Follow(int from, int to)
    {
        var (toLoad, toUnload) = (new List<int>(), new List<int>());
        for (var i = 0; i < wanted!.Length; i++)
        {
            var isInside = i >= from && i < to;
            if (isInside != wanted[i])
                (isInside ? toLoad : toUnload).Add(i);
            wanted[i] = isInside;
        }
        return (toLoad, toUnload);
    }
}
