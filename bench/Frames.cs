using System.Runtime.CompilerServices;
using Cairnfall.Engine;

namespace Cairnfall.Bench;

/// A frame with 400 entities of ten components of 100 bytes, and a heap in use.
public static class Frames
{
    public static void Run()
    {
        using var frame = MakeFrame();
        using var copy = Frame.Start(frame.Match);
        Measure.Time("frame-copy", 200, 0.1, () => copy.CopyFrom(frame));
        Measure.Time("frame-hash", 200, 0.2, () => frame.Hash());
        Measure.Time("frame-copy-and-hash", 200, 0.3, () =>
        {
            copy.CopyFrom(frame);
            copy.Hash();
        });
        Measure.Time("frame-new", 20, 0.1, () => Frame.Start(frame.Match).Dispose());
        Measure.Time("heap-1000-lists", 20, 0.1, () =>
        {
            for (var i = 0; i < 1000; i++)
            {
                var list = frame.AllocateList<int>();
                list.Add(i);
                frame.JexFreeList(list.Ptr);
            }
        });
        Measure.Time("heap-1000-look-ups", 20, 0.02, () =>
        {
            var stats = frame.Resolve(frame.GetSingleton<Notes>().stats);
            for (var i = 0; i < 1000; i++)
                stats.TryGet(i % 100, out _);
        });
        Measure.Time("walk-3-over-100", 200, 0.001, () =>
        {
            var sum = 0;
            foreach (var (_, a, b, c) in frame.Each<C0, C1, Few>())
                sum += a.Value.data[0] + b.Value.data[0] + c.Value.number;
            return sum;
        });
    }

    private static Frame MakeFrame()
    {
        var frame = Frame.Start(new Match { Config = new Config(), Assets = new AssetDatabase(), Systems = new SystemList([]) });
        for (var i = 0; i < 400; i++)
        {
            var entity = frame.Create();
            var data = new Hundred();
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
            if (i % 4 == 0)
                frame.Set(entity, new Few { number = i });
        }
        var stats = frame.AllocateDictionary<int, Fixed>(100);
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
