namespace Cairnfall.Sim;

public struct WarmupObject : IComponent;

public sealed class WarmupPrototypesConfig : ConfigAsset
{
    public List<AssetId<EntityTemplate>> prototypesToWarmup = [];
}
