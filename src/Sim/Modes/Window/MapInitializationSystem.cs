namespace Cairnfall.Sim;

/// Loads the first modules of the map, before any other rule looks at it.
public sealed class MapInitializationSystem : SignalOnlySystem
{
    public override void OnInit(Frame frame)
    {
        DynamicMapHelpers.LoadNewMap(frame, DynamicMapHelpers.GetModulesThatShouldBeLoaded(frame));
        frame.DisableSystem<MapInitializationSystem>();
        frame.Global.reloadMapDelayTimer.SetTimer(frame.GetMapLoaderConfig().mapRealodDelay);
    }
}
