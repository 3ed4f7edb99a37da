/*
 * Clears a sensor in place by overwriting the whole component with its default.
 */
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class PathfindingSensorReset
{
    public static void Reset(this ref PathfindingSensorComponent sensor) => sensor = default;
}
