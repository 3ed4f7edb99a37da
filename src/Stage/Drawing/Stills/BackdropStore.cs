using System.Numerics;

namespace Cairnfall.Stage;

/// A window's cache of painted backdrops, each in the size at which it was last shown.
internal sealed class BackdropStore : IDisposable
{
    private readonly Dictionary<IBackdrop, RenderTarget> targets = [];

    /// True if the target is new or has changed its size, and so has to be painted.
    public bool Open(IBackdrop backdrop, Vector2 size, out RenderTarget target)
    {
        if (!targets.TryGetValue(backdrop, out target!))
            targets[backdrop] = target = new RenderTarget { HasDepth = false };
        var isStale = target.Size != size;
        target.Fit(size, isFiltered: false);
        return isStale;
    }

    public void Dispose()
    {
        foreach (var target in targets.Values)
            target.Dispose();
        targets.Clear();
    }
}
