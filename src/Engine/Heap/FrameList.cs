using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>
/// A list on the frame's heap, valid within the operation that resolved it; a component keeps its Ptr. Adding never moves an
/// element. A walk visits each element once that was there when it began and still is at its turn.
/// </summary>
public readonly unsafe ref struct FrameList<T> where T : unmanaged
{
    private const int SerialSize = sizeof(uint);

    private readonly FrameHeap heap;
    private readonly HeapCollection* list;
    private readonly uint handle;

    internal FrameList(FrameHeap heap, HeapCollection* list)
    {
        this.heap = heap;
        this.list = list;
        handle = list == null ? 0 : list->Handle;
    }

    public FrameListPtr<T> Ptr => new(handle);

    /// <summary>A freed or null list acts as an empty one and ignores additions.</summary>
    public int Count => IsThere ? list->Count : 0;

    private bool IsThere => list != null && list->Handle == handle;

    public ref T this[int index]
    {
        get
        {
            if ((uint)index >= (uint)Count)
                throw new ArgumentOutOfRangeException(nameof(index), $"element {index} of {Count}");
            return ref *At(index);
        }
    }

    public void Add(in T item)
    {
        if (!IsThere)
            return;
        var entry = list->Add(heap, EntrySize);
        *(uint*)entry = ++list->LastSerial;
        *(T*)(entry + SerialSize) = item;
        list->Count++;
    }

    /// <summary>Later elements move up.</summary>
    public void RemoveAt(int index)
    {
        this[index] = default;
        for (; index < list->Count - 1; index++)
            Unsafe.CopyBlockUnaligned(list->At(heap, index, EntrySize), list->At(heap, index + 1, EntrySize), (uint)EntrySize);
        Unsafe.InitBlockUnaligned(list->At(heap, index, EntrySize), 0, (uint)EntrySize);
        list->Used = --list->Count;
    }

    public bool Contains(T item)
    {
        for (var i = 0; i < Count; i++)
        {
            if (Bits.Same(*At(i), item))
                return true;
        }
        return false;
    }

    public void Clear()
    {
        if (IsThere)
            list->Clear(heap);
    }

    public Walk GetEnumerator() => new(this);

    /// <summary>Each element is preceded by its serial number.</summary>
    private static int EntrySize => SerialSize + (sizeof(T) + 3 & ~3);

    private T* At(int index) => (T*)(list->At(heap, index, EntrySize) + SerialSize);
    private uint SerialAt(int index) => *(uint*)list->At(heap, index, EntrySize);

    public ref struct Walk
    {
        private readonly FrameList<T> list;
        private readonly uint last;
        private uint visited;
        private int index = -1;

        internal Walk(FrameList<T> list)
        {
            this.list = list;
            last = list.IsThere ? list.list->LastSerial : 0;
        }

        public readonly ref T Current => ref *list.At(index);

        public bool MoveNext()
        {
            // Removals may have moved the next element up to here, or further.
            index++;
            while (index > 0 && (index > list.Count || list.SerialAt(index - 1) > visited))
                index--;
            if (index >= list.Count)
                return false;
            visited = list.SerialAt(index);
            return visited <= last;
        }
    }
}
