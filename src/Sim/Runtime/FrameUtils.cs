namespace Cairnfall.Sim;

/// Converts the module-local numbers of spawn points, areas and triggers into match-wide ones.
public static class FrameUtils
{
    /// For spawn points.
    public static int ConvertLocalIndexToGlobal(int moduleIndex, int localIndex) => moduleIndex * 100 + localIndex;

    /// For locked areas, aggro triggers and tutorial triggers. A negative id means none and is returned unchanged.
    public static int ConvertLocalIdToGlobal(int moduleIndex, int localId) => localId < 0 ? localId : moduleIndex * 10 + localId;
}
