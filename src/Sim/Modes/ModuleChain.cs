namespace Cairnfall.Sim;

/// <summary>The conditions under which a sequence of modules can be played to its end.</summary>
internal static class ModuleChain
{
    /// <summary>The navigation grid is no longer than this, in units, and no more modules than this are loaded at once.</summary>
    private const int LongestWindow = 200, LargestWindow = 4;

    /// <summary>Without a loader, it is not checked that each module gets loaded.</summary>
    public static List<(int Index, string Reason)> FindFaults(List<MapModuleConfig> chain, GameModeId mode, MapLoaderConfig? loader)
    {
        var faults = new List<(int Index, string Reason)>();
        foreach (var (index, module) in chain.Index())
        {
            var length = chain.Skip(index).Take(LargestWindow).Sum(loaded => loaded.exitOffset.Z);
            if (length > LongestWindow)
                faults.Add((index, $"from here, {LargestWindow} modules are {length} units long, more than {LongestWindow}"));
            if (module.WhyNotFor(mode) is { } reason)
                faults.Add((index, reason));
        }
        if (loader != null && CountReachable(chain, loader) is var end && end < chain.Count)
            faults.Add((end, "no room or bridge before this module is near enough to load it"));
        return faults;
    }

    /// <summary>After the start, the window moves when a room is won and at the altar of a bridge.</summary>
    private static int CountReachable(List<MapModuleConfig> chain, MapLoaderConfig loader)
    {
        var end = loader.countOfModulesLoadedOnStart;
        for (var index = 1; index < int.Min(end, chain.Count); index++)
        {
            if (chain[index].moduleTypeEnum == ModuleTypeEnum.Rune || chain[index].lockedAreas.Count > 0)
                end = index + loader.countOfModulesLoadedAhead + 1;
        }
        return end;
    }
}
