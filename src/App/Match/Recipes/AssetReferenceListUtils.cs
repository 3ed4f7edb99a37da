using Cairnfall.App.Save;

namespace Cairnfall.App.Match;

/// <summary>Intersects lists of modules, given as content paths or memory records. The result has the order of the first list.</summary>
public static class AssetReferenceListUtils
{
    public static List<string> GetIntersectCopy(IEnumerable<string> first, IEnumerable<string> second) => [.. first.Where(second.Contains)];

    public static List<ModuleMemoryData> GetIntersectCopy(IEnumerable<ModuleMemoryData> first, IEnumerable<string> second)
        => [.. first.Where(module => second.Contains(module.moduleName))];
}
