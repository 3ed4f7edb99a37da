namespace Cairnfall.Sim;

/// <summary>Converts the module-local numbers of spawn points, areas and triggers into match-wide ones.</summary>
public static class FrameUtils
{
    /// <summary>For spawn points.</summary>
    public static int ConvertLocalIndexToGlobal(int moduleIndex, int localIndex) => moduleIndex * 100 + localIndex;

    /// <summary>For locked areas, aggro triggers and tutorial triggers. A negative id means none and is returned unchanged.</summary>
    public static int ConvertLocalIdToGlobal(int moduleIndex, int localId) => localId < 0 ? localId : moduleIndex * 10 + localId;
}
