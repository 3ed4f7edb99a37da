using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// The memory of one frame. The small part that every copy needs lies in one block: the global record, the versions
/// of the slots, who holds which component. The components lie in one array for each type, reserved once at full
/// length, so that nothing ever moves; the system gives real memory only to the pages that are touched.
internal sealed unsafe class FrameMemory : IDisposable
{
    private readonly int headSize;
    private readonly byte* head;

    public FrameMemory(int globalSize)
    {
        ComponentTypes.Close();
        var types = ComponentTypes.All.Count;
        var versions = Align(sizeof(EngineState) + globalSize);
        var members = versions + SlotSet.Capacity * sizeof(int);
        headSize = members + types * sizeof(SlotSet);
        head = (byte*)NativeMemory.AllocZeroed((nuint)headSize);
        Engine = (EngineState*)head;
        Global = head + sizeof(EngineState);
        Versions = (int*)(head + versions);
        Members = (SlotSet*)(head + members);
        Data = (byte**)NativeMemory.AllocZeroed((nuint)(types * sizeof(byte*)));
        foreach (var type in ComponentTypes.All)
            Data[type.Index] = (byte*)NativeMemory.AllocZeroed((nuint)SlotSet.Capacity * (nuint)type.Size);
    }

    public EngineState* Engine { get; }
    public byte* Global { get; }
    public int* Versions { get; }
    public SlotSet* Members { get; }
    public byte** Data { get; }

    public byte* Place(ComponentType type, int slot) => Data[type.Index] + (long)slot * type.Size;

    /// What nobody holds is zero: frames that mean the same are the same to the last byte.
    public void Clear(ComponentType type, int slot)
    {
        if (!Members[type.Index].Has(slot))
            return;
        Members[type.Index].Remove(slot);
        Unsafe.InitBlockUnaligned(Place(type, slot), 0, (uint)type.Size);
    }

    public void Dispose()
    {
        foreach (var type in ComponentTypes.All)
            NativeMemory.Free(Data[type.Index]);
        NativeMemory.Free(Data);
        NativeMemory.Free(head);
        GC.SuppressFinalize(this);
    }

    ~FrameMemory() => Dispose();

    private static int Align(int size) => (size + 7) & ~7;
}
