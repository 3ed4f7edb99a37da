namespace Cairnfall.Engine;

/// <summary>Lets queries and contacts find an entity. Rules may change Layer, Enabled and IsTrigger at any moment.</summary>
public partial struct SimCollider : IComponent
{
    public SimShape Shape;

    /// <summary>Index in the layer table, 0..31.</summary>
    [ReadBy<LayerName>] public int Layer;
    public FrameBool Enabled;

    /// <summary>A trigger reports contacts and blocks nothing.</summary>
    public FrameBool IsTrigger;
}
