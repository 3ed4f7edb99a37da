/*
 * Manages one fixed region of 8 MB in which blocks and records are named by offsets and numbers
 * instead of addresses, so its contents can be copied, visited or compared as plain bytes.
 * AddCollection hands out a record, the collection's storage comes from Allocate, and
 * RemoveCollection gives both back for reuse. Find turns a handle into its record only while the
 * whole handle still matches. The bookkeeping that all of them share sits inside the region and
 * travels with it.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>
/// The memory of a frame's collections. Blocks of 16, 32, 64 … bytes are allocated from its start; the collections' records grow
/// towards them from its end. Nothing moves, and unused memory is zero. Freed blocks are reused by size, so memory use stays level.
/// </summary>
internal sealed unsafe class FrameHeap
{
    public const int PageSize = 32768;
    public const int Pages = 256;
    private const int Capacity = PageSize * Pages;

    private readonly byte* memory;

    public FrameHeap()
    {
        memory = (byte*)NativeMemory.AllocZeroed(Capacity);
        Books->Bottom = (uint)sizeof(State);
    }

    public int CollectionCount => Books->Records - Books->FreeRecords;
    /// <summary>
    /// Freed blocks and records still count, since neither end ever shrinks back. The sum therefore
    /// tells whether the two areas would meet.
    /// </summary>
    public int UsedBytes => (int)Books->Bottom + Books->Records * sizeof(HeapCollection);

    /// <summary>The heap's own state lies at its start, so no block has offset 0.</summary>
    private State* Books => (State*)memory;

    public byte* At(uint block) => memory + block;

    /// <summary>Null for a stale or empty handle.</summary>
    public HeapCollection* Find(uint handle)
    {
        // The low 16 bits are the record number, counted from 1; comparing the whole handle then
        // rejects one from an earlier use of the record.
        var record = (int)(handle & 0xFFFF);
        return record != 0 && record <= Books->Records && Record(record)->Handle == handle ? Record(record) : null;
    }

    public HeapCollection* AddCollection(int capacity)
    {
        var record = Books->FirstFree;
        if (record == 0)
        {
            record = Books->Records + 1;
            // A higher number would not fit into the 16 bits that a handle has for it.
            if (record > 0xFFFF || UsedBytes + sizeof(HeapCollection) > Capacity)
                throw Full();
            Books->Records = record;
        }
        else
        {
            Books->FirstFree = Record(record)->NextFree;
            Books->FreeRecords--;
        }
        var collection = Record(record);
        *collection = new HeapCollection(collection->Generation, record, capacity);
        return collection;
    }

    /// <summary>Records are reused first in, first out, so that a stale handle matches again as late as possible.</summary>
    public void RemoveCollection(HeapCollection* collection)
    {
        var record = (int)(collection->Handle & 0xFFFF);
        // The blocks must go first, because the next line overwrites the record that leads to
        // them.
        collection->FreeBlocks(this);
        *collection = new HeapCollection((ushort)(collection->Generation + 1));
        // LastFree is read only when the queue has entries, so AddCollection can leave it outdated
        // after taking the last one.
        if (Books->FirstFree == 0)
            Books->FirstFree = record;
        else
            Record(Books->LastFree)->NextFree = record;
        Books->LastFree = record;
        Books->FreeRecords++;
    }

    /// <summary>Zeroed memory of 2^bits bytes, 16 or more.</summary>
    public uint Allocate(int bits)
    {
        // Capacity is 2^23, so this also keeps bits within the FreeBlocks table.
        if (1L << bits > Capacity)
            throw Full();
        var block = Books->FreeBlocks[bits];
        if (block != 0)
        {
            // A free block holds the offset of the next one in its first four bytes. Clearing them
            // makes the block all zero again.
            Books->FreeBlocks[bits] = *(uint*)At(block);
            *(uint*)At(block) = 0;
            return block;
        }
        if (UsedBytes + (1 << bits) > Capacity)
            throw Full();
        block = Books->Bottom;
        Books->Bottom += 1u << bits;
        return block;
    }

    public void Free(uint block, int bits)
    {
        // Clearing comes before the link is written, or it would wipe the link.
        Unsafe.InitBlockUnaligned(At(block), 0, 1u << bits);
        *(uint*)At(block) = Books->FreeBlocks[bits];
        Books->FreeBlocks[bits] = block;
    }

    public void CopyFrom(FrameHeap other)
    {
        // Both sizes are read now, because the first copy overwrites this heap's own bookkeeping.
        var (blocks, records) = (Books->Bottom, Books->Records);
        var (otherBlocks, otherRecords) = (other.Books->Bottom, other.Books->Records);
        Unsafe.CopyBlockUnaligned(memory, other.memory, otherBlocks);
        // Records grow downwards, so the highest number has the lowest address and the copy runs
        // from there to the end of the region.
        Unsafe.CopyBlockUnaligned(Record(otherRecords), other.Record(otherRecords), (uint)(otherRecords * sizeof(HeapCollection)));
        if (blocks > otherBlocks)
            Unsafe.InitBlockUnaligned(At(otherBlocks), 0, blocks - otherBlocks);
        // With 5 records here and 3 in the other heap, this clears records 5 and 4, keeping unused
        // memory zero.
        if (records > otherRecords)
            Unsafe.InitBlockUnaligned(Record(records), 0, (uint)((records - otherRecords) * sizeof(HeapCollection)));
    }

    public void Visit<T>(ref T visitor) where T : IBlockVisitor
    {
        // The state goes first, because the sizes of the two later parts are taken from it. A
        // visitor that fills the memory may bring bad sizes, so they are checked before use.
        visitor.Take(memory, sizeof(State));
        if (Books->Bottom < sizeof(State) || Books->Bottom > Capacity || Books->Records is < 0 or > 0xFFFF || UsedBytes > Capacity)
            throw new UnreadableStreamException("the heap of the frame is damaged");
        visitor.Take(memory + sizeof(State), (int)Books->Bottom - sizeof(State));
        visitor.Take(Record(Books->Records), Books->Records * sizeof(HeapCollection));
    }

    /// <summary>
    /// The bookkeeping is compared too, so heaps with equal collections but different free lists
    /// are not the same.
    /// </summary>
    public bool IsSame(FrameHeap other) =>
        Used.SequenceEqual(other.Used) && Records.SequenceEqual(other.Records);

    ~FrameHeap() => NativeMemory.Free(memory);

    private ReadOnlySpan<byte> Used => new(memory, (int)Books->Bottom);
    private ReadOnlySpan<byte> Records => new(Record(Books->Records), Books->Records * sizeof(HeapCollection));

    /// <summary>
    /// Record 1 is the last one in the region.
    /// </summary>
    private HeapCollection* Record(int number) => (HeapCollection*)(memory + Capacity) - number;

    private FrameFullException Full() => new($"{CollectionCount} lists, sets and dictionaries fill {Pages} pages of {PageSize} bytes");

    private struct State
    {
        public uint Bottom;
        public int Records, FreeRecords, FirstFree, LastFree;
        /// <summary>
        /// The first free block of each size, indexed by its power of two; 0 means none.
        /// </summary>
        public fixed uint FreeBlocks[27];
    }
}
