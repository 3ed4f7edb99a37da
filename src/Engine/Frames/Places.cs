namespace Cairnfall.Engine;

public delegate void ShiftAction<T>(Frame frame, ref T value, FixedVec3 shift);

/// Moves remembered places when the map is set back near the origin. Generated code calls it for every [WorldPosition].
public static class Places
{
    public static void Shift(ref FixedVec3 place, FixedVec3 shift)
    {
        if (place != FixedVec3.Zero)
            place += shift;
    }

    /// On the ground, seen from above.
    public static void Shift(ref FixedVec2 place, FixedVec3 shift)
    {
        if (place != FixedVec2.Zero)
            place += shift.XZ;
    }

    // The places that collections on the frame's heap hold: list elements and dictionary values.
    public static void ShiftItems<T>(Frame frame, FrameListPtr<T> list, FixedVec3 shift, ShiftAction<T> shiftItem) where T : unmanaged =>
        throw new NotSupportedException("places in lists cannot be shifted without the frame's heap");

    public static void ShiftItems<TKey, T>(Frame frame, FrameDictionaryPtr<TKey, T> dictionary, FixedVec3 shift, ShiftAction<T> shiftItem)
        where TKey : unmanaged where T : unmanaged =>
        throw new NotSupportedException("places in dictionaries cannot be shifted without the frame's heap");
}
