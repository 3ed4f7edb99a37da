/*
 * Builds the frame that the heap benchmark works on and declares the components that fill it. Make
 * starts a frame with the systems it is given, creates the entities, then allocates a dictionary
 * on the frame's heap and leaves its pointer in the Notes singleton, where Heap.Run picks it up.
 * The caller owns the frame and has to dispose of it.
 */
using System.Runtime.CompilerServices;
using Cairnfall.Engine;

namespace Cairnfall.Bench;

/// <summary>A typical frame: 400 entities of ten components of 100 bytes, and a heap in use.</summary>
internal static class Frames
{
    public static Frame Make(params SimSystem[] systems)
    {
        var frame = Frame.Start(new Match { Config = new Config(), Assets = new AssetDatabase(), Systems = new SystemList(systems) });
        for (var i = 0; i < 400; i++)
        {
            var entity = frame.Create();
            var data = new Hundred();
            // The payload differs by entity and word: word 24 of entity 3 holds 72.
            for (var word = 0; word < 25; word++)
                data[word] = i * word;
            frame.Set(entity, new C0 { data = data });
            frame.Set(entity, new C1 { data = data });
            frame.Set(entity, new C2 { data = data });
            frame.Set(entity, new C3 { data = data });
            frame.Set(entity, new C4 { data = data });
            frame.Set(entity, new C5 { data = data });
            frame.Set(entity, new C6 { data = data });
            frame.Set(entity, new C7 { data = data });
            frame.Set(entity, new C8 { data = data });
            frame.Set(entity, new C9 { data = data });
            // Every fourth entity gets Few, which makes 100 of the 400.
            if (i % 4 == 0)
                frame.Set(entity, new Few { number = i });
        }
        var stats = frame.AllocateDictionary<int, Fixed>(100);
        // Keys 0 to 99 map to their own number; the look-ups in Heap count on this range to hit.
        for (var i = 0; i < 100; i++)
            stats.Set(i, i);
        frame.SetSingleton(new Notes { stats = stats.Ptr });
        return frame;
    }

    private sealed class Config : MatchConfig
    {
        public override void Serialize(SimBitStream stream) { }
    }
}

/// <summary>
/// 25 ints of 4 bytes make the 100 bytes. The loop in Make runs to the same 25, so change both
/// together.
/// </summary>
[InlineArray(25)]
public struct Hundred
{
    private int first;
}

public struct C0 : IComponent { public Hundred data; }
public struct C1 : IComponent { public Hundred data; }
public struct C2 : IComponent { public Hundred data; }
public struct C3 : IComponent { public Hundred data; }
public struct C4 : IComponent { public Hundred data; }
public struct C5 : IComponent { public Hundred data; }
public struct C6 : IComponent { public Hundred data; }
public struct C7 : IComponent { public Hundred data; }
public struct C8 : IComponent { public Hundred data; }
public struct C9 : IComponent { public Hundred data; }
public struct Few : IComponent { public int number; }
public struct Notes : ISingletonComponent { public FrameDictionaryPtr<int, Fixed> stats; }
