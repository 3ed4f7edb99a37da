namespace Cairnfall.Sim;

/// <summary>The template that the entity was made from, by which the application finds its view. No rule reads it.</summary>
public partial struct ViewAsset : IComponent
{
    public AssetId template;
}
