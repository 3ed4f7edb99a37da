namespace Cairnfall.Engine;

/// <summary>A record that designers write: one file below content/, read-only once loaded.</summary>
public abstract class ConfigAsset
{
    public AssetId Id { get; internal set; }

    /// <summary>The file's path below content/ without its ending, e.g. "weapons/split-bow".</summary>
    public string Path { get; internal set; } = "";

    /// <summary>Called after everything is read and before anything is checked, to add what follows from other files.</summary>
    public virtual void Complete(ContentCheck content) { }

    /// <summary>Called after everything is loaded, to refuse invalid values.</summary>
    public virtual void Check(ContentCheck check) { }

    /// <summary>The id is the hash of the path, unless an asset with a fixed id overrides this.</summary>
    protected internal virtual AssetId IdAt(string path) => AssetId.Of(path);

    public override string ToString() => Path;
}
