namespace Cairnfall.Sim;

/// Loads the modules ahead and leaves those behind.
public sealed class DynamicMapLoaderSystem : TickSystem, ISignalRefreshDynamicMap
{
    public override void Update(Frame frame) { }

    public void RefreshDynamicMap(Frame frame) { }
}
