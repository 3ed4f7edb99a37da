namespace Cairnfall.Sim;

/// The first piece of content that a match looks at.
public sealed class SimulationConfig : ConfigAsset
{
    public static readonly AssetId DEFAULT_ID = new(5);

    public AssetId<GlobalGameConfig> globalGameConfig;

    /// Matches name it by number, wherever its file lies.
    protected override AssetId IdAt(string path) => DEFAULT_ID;
}
