namespace Cairnfall.Engine;

/// A record that designers write: one file below content/, read-only once loaded.
public abstract class ConfigAsset
{
    public AssetId Id { get; internal set; }

    /// The file's path below content/ without its ending, e.g. "weapons/split-bow".
    public string Path { get; internal set; } = "";

    /// After everything is loaded: refuses what the game could not play with.
    public virtual void Check(ContentCheck check) { }

    public override string ToString() => Path;
}
