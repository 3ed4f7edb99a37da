using Cairnfall.Engine;

namespace Cairnfall.Bench;

/// <summary>Copying and hashing a frame, as replay mode and prediction do all the time.</summary>
public static class Copy
{
    public static void Run()
    {
        using var frame = Frames.Make();
        using var copy = new Frame(frame.Match);
        using var saved = new MemoryStream();
        frame.Save(saved);
        var (from, to) = (saved.ToArray(), new byte[saved.Length]);

        Measure.Compare("copy", 200, 3, () => copy.CopyFrom(frame), () => from.CopyTo(to, 0));
        Measure.Time("copy-and-hash", 200, 0.3, () =>
        {
            copy.CopyFrom(frame);
            copy.Hash();
        });
        Measure.Time("copy-new-frame", 20, 0.1, () => Frame.Start(frame.Match).Dispose());
    }
}
