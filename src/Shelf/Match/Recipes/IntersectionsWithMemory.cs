/*
 * Reduces the played records to their module names, then leaves the intersection to the
 * AssetReferenceListUtils overloads that take names as the second list.
 */
using Cairnfall.App.Match;
using Cairnfall.App.Save;

namespace Cairnfall.Shelf;

/// <summary>Intersects a list of modules with the records of those that were played.</summary>
public static class IntersectionsWithMemory
{
    extension(AssetReferenceListUtils)
    {
        // NamesOf yields strings, so this call picks another overload and does not recurse.
        public static List<string> GetIntersectCopy(IEnumerable<string> first, IEnumerable<ModuleMemoryData> second)
            => AssetReferenceListUtils.GetIntersectCopy(first, NamesOf(second));

        public static List<ModuleMemoryData> GetIntersectCopy(IEnumerable<ModuleMemoryData> first, IEnumerable<ModuleMemoryData> second)
            => AssetReferenceListUtils.GetIntersectCopy(first, NamesOf(second));
    }

    /// <summary>
    /// OfType drops records whose name is null.
    /// </summary>
    private static IEnumerable<string> NamesOf(IEnumerable<ModuleMemoryData> modules)
        => modules.Select(module => module.moduleName).OfType<string>();
}
