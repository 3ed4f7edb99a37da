namespace Cairnfall.Sim;

/// What the entity looks like: the template that it was made of. No rule reads it.
public struct ViewAsset : IComponent
{
    public AssetId template;
}
