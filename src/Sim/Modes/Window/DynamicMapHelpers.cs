/*
 * Turns the first hero's position into a half-open range of module indexes, and merges the modules
 * of such a range into the frame's current map. The range is computed first and then handed to
 * LoadNewMap. The replaced window's collections are not freed here, so a reload has to do that
 * itself.
 */
namespace Cairnfall.Sim;

/// <summary>The window of modules that are loaded together. It follows the first hero.</summary>
public static class DynamicMapHelpers
{
    public static (int From, int To) GetModulesThatShouldBeLoaded(Frame frame)
    {
        // Without a hero on a module, 0 selects the start window.
        var hero = frame.Global.totalHeroCount > 0 && frame.TryGetGlobalMapModuleIndex(frame.Global.heroPositionsCache[0], out var module)
            ? module : 0;
        var (from, to) = GetWindowAround(frame, hero);
        SimLog.Log(frame, $"[DynamicMapLoader] Modules from {from} to {to} should be loaded. ");
        return (from, to);
    }

    internal static (int From, int To) GetWindowAround(Frame frame, int module)
    {
        var count = frame.RuntimeConfig.proceduralMap.ModulesCount;
        var loader = frame.GetMapLoaderConfig();
        // The end is exclusive, hence the + 1: with 1 behind and 2 ahead, module 5 of 7 gives (4,
        // 8), clamped to (4, 7).
        var (from, to) = module >= 1
            ? (module - loader.countOfModulesLoadedBehind, module + loader.countOfModulesLoadedAhead + 1)
            : (0, loader.countOfModulesLoadedOnStart);
        return (int.Clamp(from, 0, count), int.Clamp(to, 0, count));
    }

    public static DynamicMapData LoadNewMap(Frame frame, (int From, int To) window)
    {
        SimLog.Log(frame, $"Modules to load:\n{string.Concat(GetModulesToLoad(frame, window).Select(map => $"{map}\n"))}");
        // Must come before the global is replaced: the constructor compares with the old window to
        // mark new modules.
        var data = new DynamicMapData(frame, window);
        frame.Map = SimulationMapGenerator.Generate(frame, data).Id;
        frame.Global.DynamicMapData = data;
        return data;
    }

    private static IEnumerable<AssetId> GetModulesToLoad(Frame frame, (int From, int To) window) =>
        frame.RuntimeConfig.proceduralMap.modules[window.From..window.To].Select(module => module.mapAssetRef);

    internal static MapLoaderConfig GetMapLoaderConfig(this Frame frame) => frame.Find(frame.GlobalGameConfig.mapLoaderConfig)!;
}
