namespace Cairnfall.Sim;

/// <summary>The first piece of content that a match looks at.</summary>
public sealed class SimulationConfig : ConfigAsset
{
    public static readonly AssetId DEFAULT_ID = new(5);

    public AssetId<GlobalGameConfig> globalGameConfig;

    /// <summary>Matches refer to this record by a fixed id, wherever its file lies.</summary>
    protected override AssetId IdAt(string path) => DEFAULT_ID;
}
