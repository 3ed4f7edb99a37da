using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>The id of an asset: the hash of its path below content/. 0 means none.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly struct AssetId(ulong value) : IEquatable<AssetId>
{
    public readonly ulong Value = value;

    public static readonly AssetId None = default;
    public bool IsNone => Value == 0;

    /// <summary>FNV-1a over the path's UTF-8 bytes: "weapons/split-bow".</summary>
    public static AssetId Of(string path)
    {
        var hash = 14695981039346656037UL;
        foreach (var b in System.Text.Encoding.UTF8.GetBytes(path))
            hash = (hash ^ b) * 1099511628211UL;
        return new AssetId(hash);
    }

    public static bool operator ==(AssetId a, AssetId b) => a.Value == b.Value;
    public static bool operator !=(AssetId a, AssetId b) => a.Value != b.Value;

    public bool Equals(AssetId other) => Value == other.Value;
    public override bool Equals(object? obj) => obj is AssetId other && Value == other.Value;
    public override int GetHashCode() => (int)Value ^ (int)(Value >> 32);
    public override string ToString() => AssetNames.Find(this) ?? $"#{Value:x16}";
}

/// <summary>An AssetId that also states the asset's type.</summary>
public readonly struct AssetId<T>(AssetId id) : IEquatable<AssetId<T>> where T : ConfigAsset
{
    private static readonly int seed = 31 * HashSeedAttribute.Of(typeof(T));

    public readonly AssetId Id = id;

    public bool IsNone => Id.IsNone;

    /// <summary>A null asset gives the empty id.</summary>
    public static AssetId<T> FromAsset(T? asset) => new(asset?.Id ?? AssetId.None);

    public static implicit operator AssetId<T>(T? asset) => FromAsset(asset);
    public static implicit operator AssetId(AssetId<T> id) => id.Id;
    public static explicit operator AssetId<T>(AssetId id) => new(id);
    public static bool operator ==(AssetId<T> a, AssetId<T> b) => a.Id == b.Id;
    public static bool operator !=(AssetId<T> a, AssetId<T> b) => a.Id != b.Id;

    public bool Equals(AssetId<T> other) => Id == other.Id;
    public override bool Equals(object? obj) => obj is AssetId<T> other && Id == other.Id;
    public override int GetHashCode() => Id.GetHashCode() + seed;
    public override string ToString() => Id.ToString();
}
