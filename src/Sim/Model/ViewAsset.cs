namespace Cairnfall.Sim;

/// The template that the entity was made from, by which the application finds its view. No rule reads it.
public partial struct ViewAsset : IComponent
{
    public AssetId template;
}
