using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>Marks the one struct that is the game's part of the global record. frame.Global reaches it.</summary>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class GlobalStateAttribute : Attribute;

/// <summary>The size, printer and shifter of the game's part of the global record. Generated code registers them.</summary>
public static unsafe class GlobalRecord
{
    private static Action<Frame, FixedVec3> shift = (_, _) => { };
    private static Action<Frame, FrameText> print = (_, _) => { };

    public static int Size { get; private set; }

    public static void Register<T>(PrintAction<T> printFields, ShiftAction<T>? shiftPlaces) where T : unmanaged
    {
        Size = Unsafe.SizeOf<T>();
        print = (frame, text) => printFields(frame, ref frame.GlobalOf<T>(), text);
        if (shiftPlaces != null)
            shift = (frame, by) => shiftPlaces(frame, ref frame.GlobalOf<T>(), by);
    }

    internal static void Shift(Frame frame, FixedVec3 by) => shift(frame, by);
    internal static void Print(Frame frame, FrameText text) => print(frame, text);
}
