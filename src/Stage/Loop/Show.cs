namespace Cairnfall.Stage;

/// <summary>
/// The running application: one window (none in tests), one main thread, and all of the stage's services. Code on that thread
/// reaches them through the static properties: Show.Clock, Show.Scenes, Show.Tweens.
/// </summary>
public sealed partial class Show : IDisposable
{
    [ThreadStatic] private static Show? current;

    /// <summary>On threads that the show started, only its log can be reached.</summary>
    private static readonly AsyncLocal<Show?> origin = new();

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
    private readonly FolderDisk? folder;
    private readonly FileStore files;
    private readonly Preferences preferences;
    private readonly Life life;
    private readonly Device device;
    private readonly Devices devices = new();
    private readonly Pointers pointers = new();
    private readonly Canvases canvases = new();

    /// <summary>Without a data folder its files live in memory and end with it.</summary>
    public Show(string? dataFolder = null) : this(dataFolder is null ? new MemoryDisk() : new FolderDisk(dataFolder).Claim())
    {
    }

    public Show(IDisk disk)
    {
        folder = disk as FolderDisk;
        mainThread = new MainThread(log);
        quality = new Quality();
        scenes = new SceneStore(log);
        routines = new Routines(clock, log);
        tasks = new Tasks(clock);
        tweens = new Tweens(clock, log);
        worker = new Worker(log);
        sound = new SoundDesk(clock, worker, log);
        files = new FileStore(disk, log);
        preferences = new Preferences(files, worker, clock);
        life = new Life(log);
        device = new Device(files);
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

    /// <summary>Null in a show without a window.</summary>
    public IScreen? Screen { get; set; }

    public void Dispose()
    {
        routines.EndGlobalHost();
        worker.Dispose();
        // Released before the sound card, which may take a second to close: the next start of the program already needs the folder.
        folder?.Dispose();
        sound.Dispose();
        if (current == this)
            current = null;
    }

    private void Enter()
    {
        current = this;
        log.HomeThread = Environment.CurrentManagedThreadId;
    }
}
