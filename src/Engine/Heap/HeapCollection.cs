using System.Numerics;
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>
/// The record of one collection: its handle and the blocks of its entries. Each block has twice the entries of the one before, so a
/// collection grows without moving any, and an entry's address follows from its index.
/// </summary>
internal unsafe struct HeapCollection
{
    private const int MaxBlocks = 14;

    /// <summary>0 while the record is free.</summary>
    public readonly uint Handle;
    public readonly ushort Generation;

    private readonly byte firstCapacityBits;
    private byte firstBlockBits;

    public int Count;

    /// <summary>Serials number the entries in insertion order and are never reused, not even after Clear.</summary>
    public uint LastSerial;

    /// <summary>The number of entries ever used; those beyond are still zero.</summary>
    public int Used;

    // For sets and dictionaries. An entry's number is its index plus one; 0 is none.
    public int First, Last, FreeEntry;
    public uint Buckets;
    public int BucketBits;

    private fixed uint blocks[MaxBlocks];

    /// <summary>Creates a free record.</summary>
    public HeapCollection(ushort generation) => Generation = generation;

    public HeapCollection(ushort generation, int record, int capacity)
    {
        Handle = (uint)generation << 16 | (uint)record;
        Generation = generation;
        firstCapacityBits = (byte)BitOperations.Log2(BitOperations.RoundUpToPowerOf2((uint)(capacity < 4 ? 4 : capacity)));
    }

    /// <summary>In a free record, the next free one.</summary>
    public int NextFree
    {
        readonly get => First;
        set => First = value;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly byte* At(FrameHeap heap, int index, int entrySize)
    {
        var place = (uint)index + (1u << firstCapacityBits);
        var bits = BitOperations.Log2(place);
        return heap.At(blocks[bits - firstCapacityBits]) + (place - (1u << bits)) * (uint)entrySize;
    }

    /// <summary>A fresh entry, all zero.</summary>
    public byte* Add(FrameHeap heap, int entrySize)
    {
        var block = BitOperations.Log2(((uint)Used >> firstCapacityBits) + 1);
        if (block == MaxBlocks)
            throw new FrameFullException($"{Used} entries in one collection");
        if (firstBlockBits == 0)
            firstBlockBits = (byte)BitOperations.Log2(BitOperations.RoundUpToPowerOf2((ulong)entrySize << firstCapacityBits));
        if (blocks[block] == 0)
            blocks[block] = heap.Allocate(firstBlockBits + block);
        return At(heap, Used++, entrySize);
    }

    /// <summary>Keeps the memory for the entries to come.</summary>
    public void Clear(FrameHeap heap)
    {
        for (var i = 0; i < MaxBlocks && blocks[i] != 0; i++)
            Unsafe.InitBlockUnaligned(heap.At(blocks[i]), 0, 1u << (firstBlockBits + i));
        if (Buckets != 0)
            Unsafe.InitBlockUnaligned(heap.At(Buckets), 0, 4u << BucketBits);
        Count = Used = First = Last = FreeEntry = 0;
    }

    public void FreeBlocks(FrameHeap heap)
    {
        for (var i = 0; i < MaxBlocks && blocks[i] != 0; i++)
            heap.Free(blocks[i], firstBlockBits + i);
        if (Buckets != 0)
            heap.Free(Buckets, BucketBits + 2);
    }
}
