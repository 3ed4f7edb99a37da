using Cairnfall.App.Save;

namespace Cairnfall.App.Match;

/// Intersects lists of modules, given as content paths or as memory records. The result is a new list in the order of the first.
public static class AssetReferenceListUtils
{
    public static List<string> GetIntersectCopy(IEnumerable<string> first, IEnumerable<string> second) => [.. first.Where(second.Contains)];

    public static List<string> GetIntersectCopy(IEnumerable<string> first, IEnumerable<ModuleMemoryData> second)
        => GetIntersectCopy(first, NamesOf(second));

    public static List<ModuleMemoryData> GetIntersectCopy(IEnumerable<ModuleMemoryData> first, IEnumerable<string> second)
        => [.. first.Where(module => second.Contains(module.moduleName))];

    public static List<ModuleMemoryData> GetIntersectCopy(IEnumerable<ModuleMemoryData> first, IEnumerable<ModuleMemoryData> second)
        => GetIntersectCopy(first, NamesOf(second));

    private static IEnumerable<string> NamesOf(IEnumerable<ModuleMemoryData> modules)
        => modules.Select(module => module.moduleName).OfType<string>();
}
