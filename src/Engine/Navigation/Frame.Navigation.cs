namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    /// The navigation mesh of the loaded map; null while there is none, as between a reload and the next tick.
    public SimNavMesh? NavMesh => Find<SimMap>(Map)?.NavMesh is { IsEmpty: false } mesh ? mesh : null;

    /// The regions of the ground that are open. No rule closes any.
    public long NavigationRegions => Engine.NavigationRegions;
}
