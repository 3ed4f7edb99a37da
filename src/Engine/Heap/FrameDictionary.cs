using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>
/// A dictionary on the frame's heap, valid within the operation that resolved it; a component keeps its Ptr. Entries keep their
/// insertion order and their address. A walk visits each entry once that was there when it began and still is at its turn.
/// </summary>
public readonly unsafe ref partial struct FrameDictionary<TKey, TValue> where TKey : unmanaged where TValue : unmanaged
{
    private readonly FrameHeap heap;
    private readonly HeapCollection* entries;
    private readonly uint handle;

    internal FrameDictionary(FrameHeap heap, HeapCollection* entries)
    {
        this.heap = heap;
        this.entries = entries;
        handle = entries == null ? 0 : entries->Handle;
    }

    public FrameDictionaryPtr<TKey, TValue> Ptr => new(handle);

    /// <summary>A freed or null dictionary acts as an empty one and ignores writes.</summary>
    public int Count => IsThere ? entries->Count : 0;

    private bool IsThere => entries != null && entries->Handle == handle;

    public bool Has(TKey key) => Find(key) != null;

    public bool TryGet(TKey key, out TValue value)
    {
        var entry = Find(key);
        value = entry == null ? default : *ValueOf(entry);
        return entry != null;
    }

    /// <summary>Finds the entry by reference, so that its value can be changed in place.</summary>
    public bool TryFind(TKey key, out FrameEntry<TKey, TValue> found)
    {
        var entry = Find(key);
        found = entry == null ? default : new(key, ValueOf(entry));
        return entry != null;
    }

    /// <summary>True when the key is new; otherwise it keeps its place in the order.</summary>
    public bool Set(TKey key, in TValue value)
    {
        if (!IsThere)
            return false;
        var entry = Find(key);
        var isNew = entry == null;
        if (isNew)
            entry = Append(key);
        if (ValueSize > 0)
            *ValueOf(entry) = value;
        return isNew;
    }

    public bool Remove(TKey key)
    {
        var entry = Find(key);
        if (entry == null)
            return false;
        var link = BucketOf(key);
        while (At(*link) != entry)
            link = &At(*link)->Chained;
        var number = *link;
        *link = entry->Chained;

        (entry->Previous == 0 ? ref entries->First : ref At(entry->Previous)->Next) = entry->Next;
        (entry->Next == 0 ? ref entries->Last : ref At(entry->Next)->Previous) = entry->Previous;
        Unsafe.InitBlockUnaligned(entry, 0, (uint)EntrySize);
        entry->Chained = entries->FreeEntry;
        entries->FreeEntry = number;
        entries->Count--;
        return true;
    }

    public void Clear()
    {
        if (IsThere)
            entries->Clear(heap);
    }

    private static int EntrySize => sizeof(Entry) + KeySize + ValueSize;
    private static int KeySize => sizeof(TKey) + 3 & ~3;
    private static int ValueSize => typeof(TValue) == typeof(Nothing) ? 0 : sizeof(TValue) + 3 & ~3;

    private static TKey* KeyOf(Entry* entry) => (TKey*)(entry + 1);
    private static TValue* ValueOf(Entry* entry) => (TValue*)((byte*)(entry + 1) + KeySize);

    private Entry* At(int number) => (Entry*)entries->At(heap, number - 1, EntrySize);
    private int* BucketOf(TKey key) => (int*)heap.At(entries->Buckets) + (Bits.Hash(key) >> (32 - entries->BucketBits));

    private Entry* Find(TKey key)
    {
        if (!IsThere || entries->Count == 0)
            return null;
        for (var number = *BucketOf(key); number != 0;)
        {
            var entry = At(number);
            if (Bits.Same(*KeyOf(entry), key))
                return entry;
            number = entry->Chained;
        }
        return null;
    }

    private Entry* Append(TKey key)
    {
        if (entries->Buckets == 0 || entries->Count == 1 << entries->BucketBits)
            GrowBuckets();
        var number = entries->FreeEntry;
        Entry* entry;
        if (number == 0)
        {
            entry = (Entry*)entries->Add(heap, EntrySize);
            number = entries->Used;
        }
        else
        {
            entry = At(number);
            entries->FreeEntry = entry->Chained;
        }

        *KeyOf(entry) = key;
        entry->Serial = ++entries->LastSerial;
        entry->Previous = entries->Last;
        (entries->Last == 0 ? ref entries->First : ref At(entries->Last)->Next) = number;
        entries->Last = number;
        Chain(entry, number);
        entries->Count++;
        return entry;
    }

    private void Chain(Entry* entry, int number)
    {
        var bucket = BucketOf(*KeyOf(entry));
        entry->Chained = *bucket;
        *bucket = number;
    }

    private void GrowBuckets()
    {
        var bits = entries->Buckets == 0 ? 3 : entries->BucketBits + 1;
        var buckets = heap.Allocate(bits + 2);
        if (entries->Buckets != 0)
            heap.Free(entries->Buckets, entries->BucketBits + 2);
        entries->Buckets = buckets;
        entries->BucketBits = bits;
        for (var number = entries->First; number != 0; number = At(number)->Next)
            Chain(At(number), number);
    }

    /// <summary>The header before key and value. Links are indexes plus one.</summary>
    private struct Entry
    {
        public uint Serial;
        public int Next, Previous, Chained;
    }
}
