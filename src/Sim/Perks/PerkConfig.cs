namespace Cairnfall.Sim;

/// The settings of a hero perk or a world perk.
public sealed class PerkConfig : ConfigAsset
{
    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();
}
