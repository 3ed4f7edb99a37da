namespace Cairnfall.Stage;

/// What runs on the stage: one window (or none, in tests), one thread, everything that lives in it.
/// Code on that thread reaches the parts through the static names: Show.Clock, Show.Scenes, Show.Tweens.
public sealed class Show : IDisposable
{
    [ThreadStatic] private static Show? current;

    private readonly Clock clock = new();
    private readonly Quality quality = new();
    private readonly SceneStore scenes = new();
    private readonly Routines routines = new();
    private readonly Tasks tasks = new();
    private readonly Tweens tweens = new();
    private readonly SoundDesk sound = new();
    private readonly FileStore files = new();
    private readonly Preferences preferences = new();
    private readonly Log log = new();
    private readonly Life life = new();
    private readonly Device device = new();
    private readonly Chance chance = new();
    private readonly Worker worker = new();
    private readonly Devices devices = new();
    private readonly Pointers pointers = new();
    private readonly Canvases canvases = new();
    private readonly List<(int Order, Action Draw)> drawers = [];

    /// Without a data folder its files live in memory and end with it.
    public Show(string? dataFolder = null)
    {
        _ = dataFolder;
        current = this;
        canvases.Join(this);
    }

    public static Show Current => current ?? throw new InvalidOperationException("No show runs on this thread.");
    public static Clock Clock => Current.clock;
    public static Quality Quality => Current.quality;
    public static SceneStore Scenes => Current.scenes;
    public static Routines Routines => Current.routines;
    public static Tasks Tasks => Current.tasks;
    public static Tweens Tweens => Current.tweens;
    public static SoundDesk Sound => Current.sound;
    public static FileStore Files => Current.files;
    public static Preferences Preferences => Current.preferences;
    public static Log Log => Current.log;
    public static Life Life => Current.life;
    public static Device Device => Current.device;
    public static Chance Chance => Current.chance;
    public static Worker Worker => Current.worker;
    public static Devices Devices => Current.devices;
    public static Pointers Pointers => Current.pointers;
    public static Canvases Canvases => Current.canvases;

    /// Where pictures go; null in a show without a window.
    public IScreen? Screen { get; set; }

    /// Step 2: the window looks for new sizes, focus and the close button.
    public event Action? ReadWindow;

    /// Step 3: touches become events of the canvas, so that a tap reaches this frame's match.
    public event Action? ReadPointers;

    /// Step 4: the application advances the match here and nowhere else.
    public event Action? BeforeUpdate;

    /// Step 6, after routines and tweens: animators and particles.
    public event Action? Animate;

    /// Step 7, after the late updates: what is on the screen now.
    public event Action? Cull;

    /// Step 8: sizes and places of everything flat, just before it is drawn.
    public event Action? Layout;

    /// Draws itself in every frame, lowest order first: the world is 0, canvases stand above it.
    public void AddDrawer(int order, Action draw)
    {
        var at = drawers.FindIndex(other => other.Order > order);
        drawers.Insert(at < 0 ? drawers.Count : at, (order, draw));
    }

    /// Runs the action in step 1 of the next frame. May be called from any thread.
    public void HandOver(Action action) => throw new NotImplementedException();

    /// Frames until the show is over.
    public void Run() => throw new NotImplementedException();

    /// One drawn frame that took so many seconds of real time.
    public void Frame(double seconds)
    {
        clock.Advance(seconds);
        ReadWindow?.Invoke();
        ReadPointers?.Invoke();
        BeforeUpdate?.Invoke();
        scenes.StartAndUpdate();
        Animate?.Invoke();
        scenes.LateUpdate();
        Cull?.Invoke();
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
