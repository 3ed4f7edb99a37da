namespace Cairnfall.Stage;

/// What runs on the stage: one window (or none, in tests), one thread, everything that lives in it.
/// Code on that thread reaches the parts through the static names: Show.Clock, Show.Scenes, Show.Tweens.
public sealed class Show : IDisposable
{
    [ThreadStatic] private static Show? current;

    private readonly Clock clock = new();
    private readonly SceneStore scenes = new();

    public Show() => current = this;

    public static Show Current => current ?? throw new InvalidOperationException("No show runs on this thread.");
    public static Clock Clock => Current.clock;
    public static SceneStore Scenes => Current.scenes;

    /// Step 4 of a frame: the application advances the match here and nowhere else.
    public event Action? BeforeUpdate;

    /// One drawn frame that took so many seconds of real time.
    public void Frame(double seconds)
    {
        clock.Advance(seconds);
        BeforeUpdate?.Invoke();
        scenes.StartAndUpdate();
        scenes.LateUpdate();
        scenes.RemoveDestroyed();
    }

    public void Dispose()
    {
        if (current == this)
            current = null;
    }
}
