namespace Cairnfall.Sim;

public sealed class AssetRefAndKey
{
    public string key = "";
    public AssetId assetRef;
}

/// <summary>Other content that a rule finds by a name: projectileConfigRef = "projectiles/arrow".</summary>
public sealed class AssetRefsCollection : IReadsValue
{
    public AssetRefAndKey[] assetRefs = [];

    public IReadOnlyDictionary<string, AssetId> Parameters => field ??= assetRefs.ToDictionary(named => named.key, named => named.assetRef);

    public AssetId GetAsset(string name)
    {
        if (TryGetAsset(name, out var assetRef))
            return assetRef;
        SimLog.LogError($"Config \"{name}\" does not exists.");
        return AssetId.None;
    }

    public bool TryGetAsset(string name, out AssetId assetRef) => Parameters.TryGetValue(name, out assetRef);

    public void ReadFrom(ContentValue value) =>
        assetRefs = value.ToFields().Select(named => new AssetRefAndKey { key = named.Name, assetRef = named.Value.ToAssetId() }).ToArray();
}
