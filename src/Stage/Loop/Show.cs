using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// What runs on the stage: one window (or none, in tests), one thread, everything that lives in it.
/// Code on that thread reaches the parts through the static names: Show.Clock, Show.Scenes, Show.Tweens.
public sealed class Show : IDisposable
{
    [ThreadStatic] private static Show? current;

    /// On threads that the show started, only its log can be reached.
    private static readonly AsyncLocal<Show?> origin = new();

    private readonly List<(int Order, Action Draw)> drawers = [];
    private readonly ConcurrentQueue<Action> handedOver = new();
    private readonly MainThread mainThread;
    private readonly Clock clock = new();
    private readonly Chance chance = new();
    private readonly Log log = new();
    private readonly Quality quality;
    private readonly SceneStore scenes;
    private readonly Routines routines;
    private readonly Tasks tasks;
    private readonly Tweens tweens;
    private readonly Worker worker;
    private readonly SoundDesk sound;
    private readonly FileStore files;
    private readonly Preferences preferences;
    private readonly Life life;
    private readonly Device device;
    private readonly Devices devices = new();
    private readonly Pointers pointers = new();
    private readonly Canvases canvases = new();
    private double stalled;

    /// Without a data folder its files live in memory and end with it.
    public Show(string? dataFolder = null) : this(dataFolder is null ? new MemoryDisk() : new FolderDisk(dataFolder), dataFolder)
    {
    }

    public Show(IDisk disk, string? dataFolder = null)
    {
        mainThread = new MainThread(log);
        quality = new Quality(log);
        scenes = new SceneStore(log);
        routines = new Routines(clock, log);
        tasks = new Tasks(clock);
        tweens = new Tweens(clock, log);
        worker = new Worker(log);
        sound = new SoundDesk(clock, worker, log);
        files = new FileStore(disk, log);
        preferences = new Preferences(files, worker, clock);
        life = new Life(log);
        device = new Device(files, dataFolder);
        origin.Value = this;
        Enter();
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
    public static Log Log => (current ?? origin.Value ?? Current).log;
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
    public void HandOver(Action action) => handedOver.Enqueue(action);

    /// Frames until someone quits. A polite request to end the process counts as closing the window.
    public void Run()
    {
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        worker.Begin();
        var pacer = new Pacer();
        while (!life.IsOver)
            Frame(pacer.WaitForFrame(clock.FrameCap));

        void Close(PosixSignalContext signal)
        {
            // Asked twice, it ends at once.
            signal.Cancel = !life.IsQuitting;
            life.Quit();
        }
    }

    /// One drawn frame that took so many seconds of real time. The order of its steps is what the application relies on.
    public void Frame(double seconds)
    {
        var before = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(mainThread);
        Enter();
        var hadFocus = life.HasFocus;
        TakeOver();
        var building = scenes.Change();
        clock.Advance(seconds, stalled);
        stalled = building;
        log.Run(ReadWindow);
        log.Run(ReadPointers);
        log.Run(BeforeUpdate);
        scenes.Cast.StartAndUpdate();
        PassTime();
        scenes.Cast.LateUpdate();
        log.Run(Cull);
        log.Run(Layout);
        Draw();
        routines.EndFrame();
        scenes.Cast.RemoveDestroyed();
        if (hadFocus && !life.HasFocus)
            preferences.Store();
        preferences.StoreWhenDue();
        if (life.IsQuitting)
            End();
        SynchronizationContext.SetSynchronizationContext(before);
    }

    public void Dispose()
    {
        routines.EndGlobalHost();
        worker.Dispose();
        sound.Dispose();
        if (current == this)
            current = null;
    }

    private void Enter()
    {
        current = this;
        log.HomeThread = Environment.CurrentManagedThreadId;
    }

    private void TakeOver()
    {
        log.HearOthers();
        for (var left = handedOver.Count; left > 0 && handedOver.TryDequeue(out var action); left--)
            log.Run(action);
        worker.TakeOver();
    }

    private void PassTime()
    {
        routines.Step();
        mainThread.Run();
        tasks.Step();
        tweens.Step();
        sound.Step();
        log.Run(Animate);
    }

    private void Draw()
    {
        if (Screen is null)
            return;
        Screen.Begin();
        foreach (var (_, draw) in drawers)
            log.Run(draw);
        Screen.End();
    }

    private void End()
    {
        if (life.IsOver)
            return;
        life.SayGoodbye();
        preferences.Store();
        life.IsOver = true;
    }
}
