using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>
/// The memory of one frame. One small block holds what every copy needs: the global record, the slot versions and the component
/// membership bits. Each component type has one array, reserved at full length so that nothing ever moves; the system commits only
/// the pages that are touched.
/// </summary>
internal sealed unsafe class FrameMemory
{
    /// <summary>PERF: reused, because only the used part needs clearing; fresh memory would be cleared at full length.</summary>
    private static readonly ConcurrentBag<FrameMemory> Unused = [];
    private static readonly Lazy<FrameMemory> Blank = new(() => new FrameMemory(GlobalRecord.Size));

    private readonly int headSize;
    private readonly byte* head;

    private FrameMemory(int globalSize)
    {
        var types = ComponentTypes.All.Length;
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
    public FrameHeap Heap { get; } = new();

    /// <summary>Returns zeroed memory.</summary>
    public static FrameMemory Take()
    {
        ComponentTypes.Close();
        return Unused.TryTake(out var memory) ? memory : new FrameMemory(GlobalRecord.Size);
    }

    public void GiveBack()
    {
        Reset();
        Unused.Add(this);
    }

    public void Reset() => CopyFrom(Blank.Value);

    public byte* Place(ComponentType type, int slot) => Data[type.Index] + (long)slot * type.Size;

    public ReadOnlySpan<byte> Component(ComponentType type, int slot) => new(Place(type, slot), type.Size);

    /// <summary>Unused memory is kept zero, so that equal states are equal to the last byte.</summary>
    public void Clear(ComponentType type, int slot)
    {
        if (!Members[type.Index].Has(slot))
            return;
        Members[type.Index].Remove(slot);
        Unsafe.InitBlockUnaligned(Place(type, slot), 0, (uint)type.Size);
    }

    /// <summary>
    /// Passes all used memory to the visitor, block by block. Later blocks are derived from earlier ones, so a visitor may also
    /// fill the blocks of an empty frame.
    /// </summary>
    public void Visit<T>(ref T visitor) where T : IBlockVisitor
    {
        visitor.Take(head, headSize);
        Heap.Visit(ref visitor);
        foreach (var type in ComponentTypes.All)
        {
            foreach (var run in new SlotRuns(ref Members[type.Index]))
                visitor.Take(Place(type, run.From), run.Count * type.Size);
        }
    }

    public void CopyFrom(FrameMemory other)
    {
        foreach (var type in ComponentTypes.All)
        {
            var left = Members[type.Index].Without(other.Members[type.Index]);
            foreach (var run in new SlotRuns(ref left))
                Unsafe.InitBlockUnaligned(Place(type, run.From), 0, (uint)(run.Count * type.Size));
            foreach (var run in new SlotRuns(ref other.Members[type.Index]))
                Unsafe.CopyBlockUnaligned(Place(type, run.From), other.Place(type, run.From), (uint)(run.Count * type.Size));
        }
        Unsafe.CopyBlockUnaligned(head, other.head, (uint)headSize);
        Heap.CopyFrom(other.Heap);
    }

    public bool IsSameHead(FrameMemory other) =>
        new ReadOnlySpan<byte>(head, headSize).SequenceEqual(new ReadOnlySpan<byte>(other.head, headSize));

    ~FrameMemory()
    {
        foreach (var type in ComponentTypes.All)
            NativeMemory.Free(Data[type.Index]);
        NativeMemory.Free(Data);
        NativeMemory.Free(head);
    }

    private static int Align(int size) => (size + 7) & ~7;
}

internal unsafe interface IBlockVisitor
{
    void Take(void* block, int size);
}
