using System.Collections.Concurrent;

namespace Cairnfall.Engine;

/// <summary>Turns ids back into paths, for logs and dumps only. Filled while content loads.</summary>
public static class AssetNames
{
    private static readonly ConcurrentDictionary<ulong, string> Paths = new();

    public static void Remember(AssetId id, string path) => Paths[id.Value] = path;
    public static string? Find(AssetId id) => id.IsNone ? "none" : Paths.GetValueOrDefault(id.Value);
}
