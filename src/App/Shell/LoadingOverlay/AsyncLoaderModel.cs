using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// On whose behalf the loading overlay covers the screen.
public enum AsyncLoaderSource { None, AdPlay, StartGame, ExitGame, ShopPurchase, AppReload }

/// The overlay stays while anybody holds it.
public sealed class AsyncLoaderModel
{
    private readonly Dictionary<AsyncLoaderSource, Tween> locks = [];

    public bool IsLoadingLocked => locks.Count > 0;

    /// The timer ends the lock if nobody does. It ends with it, or it would cut short the next lock of the same source.
    public void AddLoadingLock(AsyncLoaderSource source, Tween timer)
    {
        if (source == AsyncLoaderSource.None)
            return;
        RemoveLoadingLock(source);
        locks[source] = timer;
    }

    public void RemoveLoadingLock(AsyncLoaderSource source)
    {
        if (locks.Remove(source, out var timer))
            timer.Kill();
    }
}
