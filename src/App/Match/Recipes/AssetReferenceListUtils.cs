using Cairnfall.App.Save;

namespace Cairnfall.App.Match;

/// Intersects lists of modules, given as content paths or as memory records. The result is a new list in the order of the first.
public static class AssetReferenceListUtils
{
    public static List<string> GetIntersectCopy(IEnumerable<string> first, IEnumerable<string> second) => [.. first.Where(second.Contains)];

    public static List<ModuleMemoryData> GetIntersectCopy(IEnumerable<ModuleMemoryData> first, IEnumerable<string> second)
        => [.. first.Where(module => second.Contains(module.moduleName))];
}
