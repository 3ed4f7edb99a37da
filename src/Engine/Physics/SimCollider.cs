namespace Cairnfall.Engine;

/// Makes an entity something that queries find and contacts report. Rules write layer, enabled and trigger at any moment.
public partial struct SimCollider : IComponent
{
    public SimShape Shape;

    /// Index in the layer table, 0..31.
    [ReadBy<LayerName>] public int Layer;
    public FrameBool Enabled;

    /// A trigger reports contacts and blocks nothing.
    public FrameBool IsTrigger;
}
