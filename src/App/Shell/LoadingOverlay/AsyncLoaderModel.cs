namespace Cairnfall.App;

/// On whose behalf the loading overlay covers the screen.
public enum AsyncLoaderSource { None, AdPlay, StartGame, ExitGame, ShopPurchase, AppReload }

/// The overlay stays while anybody holds it.
public sealed class AsyncLoaderModel
{
    private readonly HashSet<AsyncLoaderSource> locks = [];

    public bool IsLoadingLocked => locks.Count > 0;

    public void AddLoadingLock(AsyncLoaderSource source)
    {
        if (source != AsyncLoaderSource.None)
            locks.Add(source);
    }

    public void RemoveLoadingLock(AsyncLoaderSource source) => locks.Remove(source);
}
