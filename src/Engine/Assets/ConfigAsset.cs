namespace Cairnfall.Engine;

/// A record that designers write: one file below content/, read-only once loaded.
public abstract class ConfigAsset
{
    public AssetId Id { get; internal set; }

    /// The file's path below content/ without its ending, e.g. "weapons/split-bow".
    public string Path { get; internal set; } = "";

    /// After everything is loaded: refuses what the game could not play with.
    public virtual void Check(ContentCheck check) { }

    /// Names nearly everything by its path; what others know by a number says so here.
    protected internal virtual AssetId IdAt(string path) => AssetId.Of(path);

    public override string ToString() => Path;
}
