namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    /// <summary>The navigation mesh of the loaded map; null while there is none, as between a reload and the next tick.</summary>
    public SimNavMesh? NavMesh => Find<SimMap>(Map)?.NavMesh is { IsEmpty: false } mesh ? mesh : null;

    /// <summary>The regions of the ground that are open. No rule closes any.</summary>
    public long NavigationRegions => Engine.NavigationRegions;
}
