namespace Cairnfall.Engine;

/// A record that designers write: one file below content/, read-only once loaded.
public abstract class ConfigAsset
{
    public AssetId Id { get; internal set; }

    /// The file's path below content/ without its ending, e.g. "weapons/split-bow".
    public string Path { get; internal set; } = "";

    /// Called after everything is read and before anything is checked, to add what follows from other files.
    public virtual void Complete(ContentCheck content) { }

    /// Called after everything is loaded, to refuse invalid values.
    public virtual void Check(ContentCheck check) { }

    /// The id is the hash of the path, unless an asset with a fixed id overrides this.
    protected internal virtual AssetId IdAt(string path) => AssetId.Of(path);

    public override string ToString() => Path;
}
