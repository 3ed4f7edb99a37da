using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A window's cache of the backdrops that were shown last, each in the size at which it was shown.</summary>
internal sealed class BackdropStore : IDisposable
{
    /// <summary>Enough for a screen that opens over another one. More are kept only if one frame shows more.</summary>
    private const int Most = 3;

    /// <summary>The backdrop that was shown last comes last.</summary>
    private readonly List<(IBackdrop Backdrop, RenderTarget Target, long Frame)> kept = [];

    /// <summary>True if the target is new, held another backdrop or has changed its size, and so has to be painted.</summary>
    public bool Open(IBackdrop backdrop, Vector2 size, out RenderTarget target)
    {
        var at = IndexOf(backdrop);
        if (at < 0 && (kept.Count < Most || kept[0].Frame == Show.Clock.FrameCount))
            kept.Insert(0, (backdrop, new RenderTarget { HasDepth = false }, 0));
        target = kept[Math.Max(at, 0)].Target;
        kept.RemoveAt(Math.Max(at, 0));
        kept.Add((backdrop, target, Show.Clock.FrameCount));
        var isStale = at < 0 || target.Size != size;
        target.Fit(size, isFiltered: false);
        return isStale;
    }

    public void Dispose()
    {
        foreach (var (_, target, _) in kept)
            target.Dispose();
        kept.Clear();
    }

    private int IndexOf(IBackdrop backdrop)
    {
        for (var i = 0; i < kept.Count; i++)
        {
            if (kept[i].Backdrop.Equals(backdrop))
                return i;
        }
        return -1;
    }
}
