namespace Cairnfall.Stage;

/// What runs on the stage: one window (or none, in tests), one thread, everything that lives in it.
/// Code on that thread reaches the parts through the static names: Show.Clock, Show.Scenes, Show.Tweens.
public sealed class Show : IDisposable
{
    [ThreadStatic] private static Show? current;

    private readonly Clock clock = new();
    private readonly SceneStore scenes = new();
    private readonly List<(int Order, Action Draw)> drawers = [];

    public Show() => current = this;

    public static Show Current => current ?? throw new InvalidOperationException("No show runs on this thread.");
    public static Clock Clock => Current.clock;
    public static SceneStore Scenes => Current.scenes;

    /// Where pictures go; null in a show without a window.
    public IScreen? Screen { get; set; }

    /// The application advances the match here and nowhere else.
    public event Action? BeforeUpdate;

    /// Sizes and places of everything flat, just before it is drawn.
    public event Action? Layout;

    /// Draws itself in every frame, lowest order first: the world is 0, canvases stand above it.
    public void AddDrawer(int order, Action draw)
    {
        var at = drawers.FindIndex(other => other.Order > order);
        drawers.Insert(at < 0 ? drawers.Count : at, (order, draw));
    }

    /// One drawn frame that took so many seconds of real time.
    public void Frame(double seconds)
    {
        clock.Advance(seconds);
        BeforeUpdate?.Invoke();
        scenes.StartAndUpdate();
        scenes.LateUpdate();
        Layout?.Invoke();
        Draw();
        scenes.RemoveDestroyed();
    }

    private void Draw()
    {
        if (Screen is null)
            return;
        Screen.Begin();
        foreach (var (_, draw) in drawers)
            draw();
        Screen.End();
    }

    public void Dispose()
    {
        if (current == this)
            current = null;
    }
}
