using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The holder of a lock on the loading overlay.</summary>
public enum AsyncLoaderSource { None, AdPlay, StartGame, ExitGame, ShopPurchase, AppReload }

/// <summary>The locks on the loading overlay, which stays while any is held.</summary>
public sealed class AsyncLoaderModel
{
    private readonly Dictionary<AsyncLoaderSource, Tween> lockLoading = [];

    public bool IsLoadingLocked => lockLoading.Count > 0;

    /// <summary>`timer` is the lock's timeout. It ends with the lock, or it would cut short the next lock of the same source.</summary>
    public void AddLoadingLock(AsyncLoaderSource source, Tween timer)
    {
        if (source == AsyncLoaderSource.None)
            return;
        RemoveLoadingLock(source);
        lockLoading[source] = timer;
    }

    public void RemoveLoadingLock(AsyncLoaderSource source)
    {
        if (lockLoading.Remove(source, out var timer))
            timer.Kill();
    }
}
