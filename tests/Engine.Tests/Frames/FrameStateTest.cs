/*
 * Checks that copying, saving and loading carry over the whole state of a frame. Live draws its
 * random steps from the frame's own generator, so two equal frames do the same things and stay
 * equal, while anything lost in a copy makes them drift apart. Other tests cover the report of
 * differences, the refusal of damaged saves and the reuse of a disposed frame.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>A frame is its memory: what is copied, saved or taken back goes on exactly like the original.</summary>
public class FrameStateTest
{
    [Fact]
    public void Copies_and_loaded_frames_go_on_like_the_original()
    {
        for (var seed = 0; seed < 20; seed++)
        {
            using var frame = Camp.Start();
            using var copy = Camp.Start();
            using var loaded = Camp.Start();
            frame.Rng = new SimRandom(seed);
            // Fills the copy with a life of its own, so that CopyFrom has old content to
            // overwrite.
            Live(copy, 200);
            for (var part = 0; part < 5; part++)
            {
                Live(frame, 60);
                copy.CopyFrom(frame);
                using var saved = new MemoryStream();
                frame.Save(saved);
                saved.Position = 0;
                loaded.Load(saved);
                foreach (var other in new[] { copy, loaded })
                {
                    // The frame stands still until both others have been compared with it and have
                    // gone 40 steps ahead. Then it takes the same 40 steps and must arrive at the
                    // same state.
                    Assert.Equal((frame.Hash(), null), (other.Hash(), frame.FirstDifference(other)));
                    Live(other, 40);
                }
                Live(frame, 40);
                Assert.Equal((copy.Hash(), loaded.Hash()), (frame.Hash(), frame.Hash()));
                Assert.Null(frame.FirstDifference(copy));
                Assert.Equal(frame.Print(), loaded.Print());
            }
        }
    }

    [Fact]
    public void The_first_thing_that_differs_is_named()
    {
        using var frame = Camp.Start();
        using var other = Camp.Start();
        var entity = frame.Arrive(new Wanderer { health = 5 });
        frame.Set(entity, new Backpack { apples = 1 });
        other.CopyFrom(frame);

        // The changes add up and none is undone. Each new one is reported ahead of those before
        // it, so the changes run from the last place compared to the first.
        other.Global.nights = 3;
        Assert.Equal("global record: nights: 0 | nights: 3", frame.FirstDifference(other));
        other.AllocateList<int>();
        Assert.Equal("heap", frame.FirstDifference(other));
        other.Get<Wanderer>(entity).health = 4;
        Assert.Equal($"Wanderer of {entity}: health: 5 | health: 4", frame.FirstDifference(other));
        other.Remove<Backpack>(entity);
        Assert.Equal($"Backpack of {entity}: only one of the frames has it", frame.FirstDifference(other));
    }

    [Fact]
    public void A_damaged_save_is_refused_whatever_is_wrong_with_it()
    {
        using var frame = Camp.Start();
        Live(frame, 100);
        using var stream = new MemoryStream();
        frame.Save(stream);
        var saved = stream.ToArray();
        using var other = Camp.Start();
        var random = new Random(1);
        for (var i = 0; i < 300; i++)
        {
            // Every third save is cut short by at least one byte, perhaps to nothing. In the
            // others one byte is XORed with 1 to 255, never 0, so it really changes.
            var damaged = i % 3 == 0 ? saved[..random.Next(saved.Length)] : (byte[])saved.Clone();
            if (i % 3 != 0)
                damaged[random.Next(saved.Length)] ^= (byte)random.Next(1, 256);
            Assert.Throws<UnreadableStreamException>(() => other.Load(new MemoryStream(damaged)));
        }
        // After 300 refusals the same frame must still load the intact save.
        other.Load(new MemoryStream(saved));
        Assert.Equal(frame.Hash(), other.Hash());
    }

    [Fact]
    public void A_frame_can_be_given_back_twice_and_the_next_one_starts_blank()
    {
        var frame = Camp.Start();
        Live(frame, 100);
        frame.Dispose();
        frame.Dispose();
        using var next = Camp.Start();
        using var another = Camp.Start();
        Assert.Null(next.FirstDifference(another));
        // If the second Dispose had given the same memory back twice, both new frames could share
        // it. This entity would then appear in both, and no difference would be found.
        next.Create();
        Assert.NotNull(next.FirstDifference(another));
    }

    /// <summary>Applies random operations to entities, components and two collections, drawn from the frame's own generator.</summary>
    private static void Live(Frame frame, int steps)
    {
        if (!frame.HasSingleton<Luggage>())
            frame.SetSingleton(new Luggage { owners = frame.AllocateDictionary<EntityHandle, int>().Ptr });
        for (; steps > 0; steps--)
        {
            var owners = frame.Resolve(frame.GetSingleton<Luggage>().owners);
            // Often nobody has this handle. Cases 0 and 1 then fall through to default and a new
            // wanderer arrives, while case 3 stores the handle as a key all the same.
            var somebody = new EntityHandle(frame.Rng.NextInt(1, 60), frame.Rng.NextInt(1, 5));
            switch (frame.Rng.NextInt(0, 6))
            {
                case 0 when frame.Exists(somebody):
                    owners.Remove(somebody);
                    frame.Destroy(somebody);
                    break;
                case 1 when frame.Exists(somebody):
                    frame.Remove<Backpack>(somebody);
                    break;
                case 2:
                    frame.Set(somebody, new Backpack { apples = owners.Count });
                    break;
                case 3:
                    owners.Set(somebody, frame.Rng.NextInt(0, 9));
                    break;
                case 4:
                    frame.Advance();
                    // ToArray makes the 0 to 8 lists at once, before the one that stays. Freeing
                    // them afterwards gives the heap freed room, which copies and saves must carry
                    // over too.
                    var passing = Enumerable.Range(0, frame.Rng.NextInt(0, 9)).Select(_ => frame.AllocateList<int>().Ptr).ToArray();
                    frame.AllocateList<int>().Add(frame.Number);
                    Array.ForEach(passing, frame.JexFreeList);
                    break;
                default:
                    frame.Arrive(new Wanderer { health = frame.Rng.NextInt(0, 9) });
                    break;
            }
        }
    }
}

/// <summary>
/// Holds the pointer to Live's dictionary inside the frame, so a copied or loaded frame finds its
/// own dictionary.
/// </summary>
public struct Luggage : ISingletonComponent
{
    public FrameDictionaryPtr<EntityHandle, int> owners;
}
