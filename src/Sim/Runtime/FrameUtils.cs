namespace Cairnfall.Sim;

/// Spawn points, areas and triggers are numbered in each module of the map. These are their numbers in the match.
public static class FrameUtils
{
    /// Of a spawn point.
    public static int ConvertLocalIndexToGlobal(int moduleIndex, int localIndex) => moduleIndex * 100 + localIndex;

    /// Of a locked area, an aggro trigger or a tutorial trigger. A negative id means none and stays.
    public static int ConvertLocalIdToGlobal(int moduleIndex, int localId) => localId < 0 ? localId : moduleIndex * 10 + localId;
}
