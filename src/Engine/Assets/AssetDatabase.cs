namespace Cairnfall.Engine;

/// <summary>
/// The assets loaded from content/, found by id in constant time. A match layers its own database over the shared one, for the maps
/// that it creates while it runs.
/// </summary>
public sealed class AssetDatabase(AssetDatabase? below = null)
{
    private readonly Dictionary<ulong, ConfigAsset> assets = [];

    public IEnumerable<ConfigAsset> All => assets.Values;

    /// <summary>Reads every file below the folder. Throws a ContentException that lists every fault.</summary>
    public static AssetDatabase Load(string folder, ContentOptions? options = null) =>
        new ContentLoad(folder, options ?? new ContentOptions()).Run();

    /// <summary>The asset, or null when there is none or it is of another kind.</summary>
    public T? Find<T>(AssetId id) where T : ConfigAsset =>
        assets.TryGetValue(id.Value, out var asset) && asset is T found ? found : below?.Find<T>(id);
    public T? Find<T>(AssetId<T> id) where T : ConfigAsset => Find<T>(id.Id);
    public T? Find<T>(string path) where T : ConfigAsset => Find<T>(AssetId.Of(path));

    internal bool Has(AssetId id, Type kind) =>
        (assets.TryGetValue(id.Value, out var asset) && kind.IsInstanceOfType(asset)) || below?.Has(id, kind) == true;

    public void Add(ConfigAsset asset, string path)
    {
        if (TryAdd(asset, path) is { } taken)
            throw new ArgumentException($"{path}: {taken.Path} already has the id {taken.Id.Value:x16}");
    }

    /// <summary>Returns null on success, or the asset that already has the id.</summary>
    internal ConfigAsset? TryAdd(ConfigAsset asset, string path)
    {
        var id = asset.IdAt(path);
        if (!assets.TryAdd(id.Value, asset))
            return assets[id.Value];
        asset.Path = path;
        asset.Id = id;
        AssetNames.Remember(id, path);
        return null;
    }

    public void Release(AssetId id) => assets.Remove(id.Value);
}
