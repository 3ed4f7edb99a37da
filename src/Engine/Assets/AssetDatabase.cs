namespace Cairnfall.Engine;

/// Everything that was loaded from content/, found by id in constant time.
/// A match lays its own database over the shared one, for the maps that it makes while it runs.
public sealed class AssetDatabase(AssetDatabase? below = null)
{
    private readonly Dictionary<ulong, ConfigAsset> assets = [];

    public IEnumerable<ConfigAsset> All => assets.Values;

    /// The asset, or null when there is none or it is of another kind.
    public T? Find<T>(AssetId id) where T : ConfigAsset =>
        assets.TryGetValue(id.Value, out var asset) ? asset as T : below?.Find<T>(id);
    public T? Find<T>(AssetId<T> id) where T : ConfigAsset => Find<T>(id.Id);
    public T? Find<T>(string path) where T : ConfigAsset => Find<T>(AssetId.Of(path));

    public void Add(ConfigAsset asset, string path)
    {
        asset.Path = path;
        asset.Id = AssetId.Of(path);
        if (!assets.TryAdd(asset.Id.Value, asset))
            throw new ArgumentException($"{path}: {assets[asset.Id.Value].Path} already has the id {asset.Id.Value:x16}");
        AssetNames.Remember(asset.Id, path);
    }

    public void Release(AssetId id) => assets.Remove(id.Value);
}
