namespace Cairnfall.Sim;

public sealed class GameModeSystemConfig : ConfigAsset
{
    public GameModeId gameModeId;
    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();
}
