namespace Cairnfall.Engine;

public delegate void ShiftAction<T>(Frame frame, ref T value, FixedVec3 shift);

/// <summary>Shifts stored positions when the map moves back near the origin. Generated code calls it for every [WorldPosition].</summary>
public static class Places
{
    public static void Shift(ref FixedVec3 place, FixedVec3 shift)
    {
        if (place != FixedVec3.Zero)
            place += shift;
    }

    /// <summary>A position on the ground plane.</summary>
    public static void Shift(ref FixedVec2 place, FixedVec3 shift)
    {
        if (place != FixedVec2.Zero)
            place += shift.XZ;
    }

    // Positions in collections on the frame's heap: list elements and dictionary values.
    public static void ShiftItems<T>(Frame frame, FrameListPtr<T> list, FixedVec3 shift, ShiftAction<T> shiftItem) where T : unmanaged
    {
        foreach (ref var item in frame.Resolve(list))
            shiftItem(frame, ref item, shift);
    }

    public static void ShiftItems<TKey, T>(Frame frame, FrameDictionaryPtr<TKey, T> dictionary, FixedVec3 shift, ShiftAction<T> shiftItem)
        where TKey : unmanaged where T : unmanaged
    {
        foreach (var entry in frame.Resolve(dictionary))
            shiftItem(frame, ref entry.Value, shift);
    }
}
