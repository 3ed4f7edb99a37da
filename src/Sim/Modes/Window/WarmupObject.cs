namespace Cairnfall.Sim;

public partial struct WarmupObject : IComponent;

public sealed class WarmupPrototypesConfig : ConfigAsset
{
    public List<AssetId<EntityTemplate>> prototypesToWarmup = [];
}
