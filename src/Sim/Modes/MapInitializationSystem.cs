namespace Cairnfall.Sim;

/// Loads the first modules of the map.
public sealed class MapInitializationSystem : SignalOnlySystem
{
}
