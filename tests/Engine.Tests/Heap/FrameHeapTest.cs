/*
 * Checks the frame heap where pointers are used wrongly and where memory runs short. Stale and
 * null pointers must log an error and leave living collections alone, and LogLines captures those
 * messages. The other tests check that references stay valid while collections grow, that freed
 * memory is used again, and that a full heap throws.
 */
namespace Cairnfall.Engine.Tests;

public class FrameHeapTest
{
    [Fact]
    public void A_pointer_whose_collection_is_gone_reads_as_empty_and_takes_nothing()
    {
        using var frame = Camp.Start();
        using var lines = new LogLines();
        var freed = frame.JexAllocateDictionary<int, Fixed>(default, 4).Ptr;
        frame.JexFreeDictionary(freed);
        // Has the same type and capacity as the freed one, so it could take over its memory. A
        // stale pointer that was not recognized would then write into it.
        var successor = frame.JexAllocateDictionary<int, Fixed>(default, 4);
        successor.Set(1, 100);
        Assert.Empty(lines.All);

        var stale = frame.JexResolveDictionary(freed);
        stale.Set(1, 5);
        Assert.Equal((0, false), (stale.Count, stale.Remove(1)));
        frame.JexFreeDictionary(freed);

        Assert.True(successor.TryGet(1, out var kept) && kept == 100);
        // Resolving, three uses of the result and freeing leave two errors in total, so not each
        // use reports one.
        Assert.Equal(2, lines.Errors.Count());
    }

    [Fact]
    public void A_list_freed_in_the_middle_of_its_walk_ends_it()
    {
        using var frame = Camp.Start();
        var list = frame.AllocateList<int>();
        list.Add(1);
        list.Add(2);
        var visits = 0;
        foreach (var _ in list)
        {
            // The new list may take the place of the freed one. The walk must neither go on to its
            // 7 nor see the 3 added through the dead list, so it ends after one visit.
            frame.JexFreeList(list.Ptr);
            frame.AllocateList<int>().Add(7);
            list.Add(3);
            visits++;
        }
        Assert.Equal((1, 0), (visits, list.Count));
    }

    [Fact]
    public void Wrong_pointers_are_reported_in_the_words_that_people_search_for()
    {
        using var frame = Camp.Start();
        using var lines = new LogLines();
        var set = frame.JexAllocateHashSet<int>(default, 8);
        var before = frame.HeapUse;

        frame.JexFreeDictionary<int, int>(default);
        frame.JexResolveList<int>(default).Add(1);
        Assert.Equal(before, frame.HeapUse);
        // Allocating over a pointer that is not null still returns a new set. The old one stays
        // allocated and empty.
        Assert.True(frame.JexAllocateHashSet(set.Ptr, 8).Add(1) && set.Count == 0);

        // Compared letter by letter, so any rewording of these messages fails here.
        Assert.Equal(
            [
                "ATTENTION - POINTER IS NULL. You trying to free dictionary with null pointer.",
                "ATTENTION - POINTER IS NULL. You trying to resolve list with null pointer.",
                "ATTENTION - POINTER IS NOT NULL. You are trying to allocate hashset again. This could result in a memory leak.",
            ],
            lines.Errors);
    }

    [Fact]
    public void What_is_held_stays_where_it_is_while_others_come_and_go()
    {
        using var frame = Camp.Start();
        var list = frame.AllocateList<int>();
        var dictionary = frame.AllocateDictionary<int, int>();
        list.Add(0);
        dictionary.Set(-1, 0);
        // Both references are taken while the collections are small. If growing moved the
        // elements, the increments below would go to abandoned memory and the final values would
        // fall short of 5000.
        ref var element = ref list[0];
        dictionary.TryFind(-1, out var entry);
        for (var i = 0; i < 5000; i++)
        {
            list.Add(i);
            dictionary.Set(i, i);
            // Removes a key in every second pass, since i / 2 repeats. Places in the dictionary
            // are thus freed while it grows.
            dictionary.Remove(i / 2);
            element++;
            entry.Value++;
        }
        Assert.Equal(5000, list[0]);
        Assert.True(dictionary.TryGet(-1, out var value) && value == 5000);
    }

    [Fact]
    public void The_same_day_again_and_again_keeps_the_heap_level_and_a_full_one_ends_the_match()
    {
        using var frame = Camp.Start();
        var use = new HashSet<int>();
        for (var day = 0; day < 50; day++)
        {
            // ToArray fills all 30 sets before the first is freed, with 10 to 300 handles each.
            var sets = Enumerable.Range(1, 30).Select(size => Fill(frame, size * 10)).ToArray();
            foreach (var set in sets)
                frame.JexFreeHashSet(set);
            use.Add(frame.HeapUse.Bytes);
        }
        // One single value over 50 days means that each day got by with the memory the first one
        // left behind.
        Assert.Single(use);
        Assert.Equal(0, frame.HeapUse.Collections);

        // At 8 bytes each this asks for about 17 billion bytes, more than an int can count. The
        // size must not wrap round to a small one.
        Assert.Throws<FrameFullException>(() => frame.AllocateList<long>(int.MaxValue).Add(1));
        Assert.Throws<FrameFullException>(() =>
        {
            for (var i = 0; i < 100_000; i++)
                Fill(frame, 1000);
        });
    }

    private static FrameHashSetPtr<EntityHandle> Fill(Frame frame, int count)
    {
        var set = frame.AllocateHashSet<EntityHandle>();
        for (var i = 0; i < count; i++)
            set.Add(new EntityHandle(i, 1));
        return set.Ptr;
    }
}
