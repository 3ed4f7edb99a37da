/*
 * Checks the lists that a frame lends out: the order SortBy produces, their return on Dispose and
 * their reuse without allocation. A rented list belongs to its renter until it is disposed, after
 * which the next Rent of the same type may return it, emptied.
 */
namespace Cairnfall.Engine.Tests;

public class RentedListTest
{
    [Fact]
    public void Hits_are_sorted_by_distance_and_keep_their_order_where_it_is_equal()
    {
        using var frame = Camp.Start();
        var random = new SimRandom(1);
        using var hits = frame.Rent<(Fixed Distance, int Found)>();
        for (var i = 0; i < 500; i++)
            hits.Add((random.NextInt(0, 40), i));
        // ToArray copies the unsorted hits now, although OrderBy runs later. LINQ's sort is
        // stable, so distances 15 and 25, both 5 away from 20, stay in the order they were added.
        var expected = hits.Items.ToArray().OrderBy(hit => Fixed.Abs(hit.Distance - 20));

        hits.SortBy((Fixed)20, static (hit, from) => Fixed.Abs(hit.Distance - from));

        Assert.Equal(expected, hits.Items.ToArray());
    }

    [Fact]
    public void A_list_that_was_sorted_empty_still_takes_items()
    {
        using var frame = Camp.Start();
        using var hits = frame.Rent<int>();
        hits.SortBy(0, static (hit, _) => hit);
        hits.Add(7);
        Assert.Equal([7], hits.Items.ToArray());
    }

    [Fact]
    public void Lists_are_lent_to_one_rule_at_a_time_and_allocate_nothing_once_warm()
    {
        using var frame = Camp.Start();
        var first = frame.Rent<int>();
        first.Add(1);
        first.Dispose();
        // A second Dispose must not hand the list back twice, or the two rents below would get the
        // same one.
        first.Dispose();
        using (var again = frame.Rent<int>())
        using (var other = frame.Rent<int>())
        {
            Assert.Same(first, again);
            Assert.NotSame(again, other);
            Assert.Equal(0, again.Count);
        }

        var least = long.MaxValue;
        for (var round = 0; round < 20; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            using var list = frame.Rent<int>();
            for (var i = 0; i < 100; i++)
                list.Add(100 - i);
            list.SortBy(0, static (item, _) => item);
            // The first rounds may still grow the list or compile code, so only the cheapest round
            // counts.
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }
}
