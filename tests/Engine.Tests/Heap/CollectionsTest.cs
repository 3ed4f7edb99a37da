/*
 * Applies the same random change to a frame collection and to a plain List, then compares the two.
 * The Change overloads make one step on both sides, and each seed gives a run that can be
 * repeated. Two tests compare the full contents after each step. The other two change the
 * collection in the middle of a foreach and check which entries the walk still reaches.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>Long runs of random operations on each collection, also during walks, compared with an obviously correct one.</summary>
public class CollectionsTest
{
    [Fact]
    public void A_list_does_what_a_plain_list_does()
    {
        using var frame = Camp.Start();
        for (var seed = 0; seed < 40; seed++)
        {
            var random = new SimRandom(seed);
            // The upper bound is exclusive, so capacities run from -1 to 19. Negative and zero
            // capacities must work too and the list must grow from there.
            var list = frame.AllocateList<FixedVec3>(random.NextInt(-1, 20));
            var model = new List<FixedVec3>();
            for (var step = 0; step < 300; step++)
            {
                // SimRandom is a struct, so it goes by ref. A copy would repeat the same draws in
                // each step.
                Change(list, model, ref random);
                Assert.Equal(model.Count, list.Count);
                for (var i = 0; i < model.Count; i++)
                    Assert.Equal(model[i], list[i]);
            }
            frame.JexFreeList(list.Ptr);
        }
    }

    /// <summary>
    /// The model is a list of pairs because order matters: a new key goes to the end, an
    /// overwritten one keeps its place, and a removed key that returns goes to the end again.
    /// </summary>
    [Fact]
    public void A_dictionary_keeps_the_order_in_which_its_keys_came()
    {
        using var frame = Camp.Start();
        for (var seed = 0; seed < 40; seed++)
        {
            var random = new SimRandom(seed);
            var dictionary = frame.AllocateDictionary<DayOfWeek, long>(random.NextInt(-1, 20));
            var model = new List<(DayOfWeek Key, long Value)>();
            for (var step = 0; step < 300; step++)
            {
                Change(dictionary, model, ref random);
                Assert.Equal(model.Count, dictionary.Count);
                var i = 0;
                foreach (var entry in dictionary)
                    Assert.Equal(model[i++], (entry.Key, entry.Value));
            }
            frame.JexFreeDictionary(dictionary.Ptr);
        }
    }

    [Fact]
    public void A_walk_visits_once_what_was_there_and_still_is()
    {
        using var frame = Camp.Start();
        for (var seed = 0; seed < 200; seed++)
        {
            var random = new SimRandom(seed);
            var list = frame.AllocateList<FixedVec3>();
            var model = new List<FixedVec3>();
            for (var i = 0; i < 30; i++)
                Change(list, model, ref random);

            // A snapshot of what the walk may visit. Items added later are not in it, so visiting
            // one fails the test.
            var waiting = new Queue<FixedVec3>(model);
            foreach (ref var item in list)
            {
                // Compared before the changes below, because item refers to the list's own memory
                // and its element may be removed there.
                Assert.Equal(NextStillThere(waiting, model), item);
                for (var changes = random.NextInt(0, 5); changes > 0; changes--)
                    Change(list, model, ref random);
            }
            // What the walk left out must have been removed in the meantime. An item still in the
            // model was missed.
            Assert.DoesNotContain(waiting, model.Contains);
        }
    }

    [Fact]
    public void A_walk_over_keys_does_the_same()
    {
        using var frame = Camp.Start();
        for (var seed = 0; seed < 200; seed++)
        {
            var random = new SimRandom(seed);
            var dictionary = frame.AllocateDictionary<DayOfWeek, long>();
            var model = new List<(DayOfWeek Key, long Value)>();
            for (var i = 0; i < 60; i++)
                Change(dictionary, model, ref random);

            var waiting = new Queue<(DayOfWeek, long)>(model);
            foreach (var entry in dictionary)
            {
                Assert.Equal(NextStillThere(waiting, model), (entry.Key, entry.Value));
                // Overwriting is off because the snapshot holds key and value together. A new
                // value would make a key that is still there look removed. A key that is removed
                // and set again gets a new value and so counts as a newcomer.
                for (var changes = random.NextInt(0, 5); changes > 0; changes--)
                    Change(dictionary, model, ref random, overwrites: false);
            }
            Assert.DoesNotContain(waiting, model.Contains);
        }
    }

    /// <summary>Items are unique, so the model can identify them.</summary>
    private static T NextStillThere<T>(Queue<T> waiting, List<T> model)
    {
        // Drops entries that were removed before the walk reached them. If the walk visits more
        // than the snapshot holds, Peek throws on the empty queue and the test fails.
        while (!model.Contains(waiting.Peek()))
            waiting.Dequeue();
        return waiting.Dequeue();
    }

    private static void Change(FrameList<FixedVec3> list, List<FixedVec3> model, ref SimRandom random)
    {
        // Of 100 draws one clears, 44 remove and 55 add. On an empty list the removing draws add
        // instead, since there is no index to pick.
        var action = random.NextInt(0, 100);
        if (action == 0)
        {
            list.Clear();
            model.Clear();
        }
        else if (action < 45 && model.Count > 0)
        {
            var index = random.NextInt(0, model.Count);
            list.RemoveAt(index);
            model.RemoveAt(index);
        }
        else
        {
            var item = new FixedVec3(random.Next(), random.Next(), random.Next());
            list.Add(item);
            model.Add(item);
        }
    }

    private static void Change(
        FrameDictionary<DayOfWeek, long> dictionary, List<(DayOfWeek Key, long Value)> model, ref SimRandom random, bool overwrites = true)
    {
        var action = random.NextInt(0, 200);
        // 60 keys against 300 steps make hits, misses and returning keys all frequent. An enum can
        // hold numbers that have no name.
        var key = (DayOfWeek)random.NextInt(0, 60);
        var value = random.Next().Raw << 32 | random.Next().Raw;
        var place = model.FindIndex(entry => entry.Key == key);
        // A missing key counts as 0 on both sides, so lookups are checked before each change, for
        // absent keys as well.
        Assert.Equal(place >= 0 ? model[place].Value : 0, dictionary.TryGet(key, out var held) ? held : 0);
        if (action == 0)
        {
            dictionary.Clear();
            model.Clear();
        }
        else if (action < 90)
        {
            Assert.Equal(place >= 0, dictionary.Remove(key));
            if (place >= 0)
                model.RemoveAt(place);
        }
        else if (place < 0)
        {
            Assert.True(dictionary.Set(key, value));
            model.Add((key, value));
        }
        else if (overwrites)
        {
            Assert.False(dictionary.Set(key, value));
            model[place] = (key, value);
        }
    }
}
