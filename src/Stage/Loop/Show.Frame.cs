using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

// The steps of a drawn frame, and the events that hook into them.
public sealed partial class Show
{
    private readonly List<(int Order, Action Draw)> drawers = [];

    /// <summary>Step 2: the window looks for new sizes, focus and the close button.</summary>
    public event Action? ReadWindow;

    /// <summary>Step 3: touches become events of the canvas, so that a tap reaches this frame's match.</summary>
    public event Action? ReadPointers;

    /// <summary>Step 4: the application advances the match here and nowhere else.</summary>
    public event Action? BeforeUpdate;

    /// <summary>Step 6, after routines and tweens: animators and particles.</summary>
    public event Action? Animate;

    /// <summary>Step 7, after the late updates: visibility checks.</summary>
    public event Action? Cull;

    /// <summary>Step 8: canvas layout, just before drawing.</summary>
    public event Action? Layout;

    /// <summary>After drawing, when the frame's last routines have run and destroyed objects are gone.</summary>
    public event Action? AfterFrame;

    /// <summary>False while frames are stepped by hand: then no work is put off, or pictures would depend on the machine's speed.</summary>
    internal bool IsInRealTime { get; private set; }

    /// <summary>While true, nothing is drawn, but the game still sees its screen: layout stays, and work can be ordered ahead.</summary>
    public bool SkipsDrawing { get; set; }

    /// <summary>While true, a minimised game runs on without drawing, because others play with it. Otherwise it stands still.</summary>
    public bool RunsMinimized { get; set; }

    /// <summary>Adds a callback that draws every frame, lowest order first: the world is 0, canvases are above it.</summary>
    public void AddDrawer(int order, Action draw)
    {
        var at = drawers.FindIndex(other => other.Order > order);
        drawers.Insert(at < 0 ? drawers.Count : at, (order, draw));
    }

    /// <summary>
    /// Runs frames until the show quits; a termination signal counts as closing the window. `begin` is the program's first step.
    /// Only Run installs the synchronization context: with frames stepped by hand, a test runner would wait for ever for its own
    /// continuations in the show's queue.
    /// </summary>
    public void Run(Action? begin = null)
    {
        var before = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(mainThread);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
        AppDomain.CurrentDomain.UnhandledException += Die;
        IsInRealTime = true;
        worker.Begin();
        log.Run(begin);
        var pacer = new Pacer();
        var building = 0.0;
        while (!life.IsOver)
            building = Frame(pacer.WaitForFrame(clock.FrameCap), building);
        AppDomain.CurrentDomain.UnhandledException -= Die;
        SynchronizationContext.SetSynchronizationContext(before);

        void Die(object sender, UnhandledExceptionEventArgs failure) => life.TellDying((Exception)failure.ExceptionObject);

        void Close(PosixSignalContext signal)
        {
            // A second signal ends the process at once. A terminal that closes may send its hang-up signal twice.
            signal.Cancel = !life.IsQuitting || signal.Signal == PosixSignal.SIGHUP;
            life.Quit();
        }
    }

    /// <summary>Runs one drawn frame that took `seconds` of real time. The application relies on the order of its steps.</summary>
    public void Frame(double seconds) => Frame(seconds, building: 0);

    /// <summary>`building` is the part of those seconds spent on building scenes. Returns that time for the next frame.</summary>
    private double Frame(double seconds, double building)
    {
        Enter();
        var hadFocus = life.HasFocus;
        clock.BeginFrame();
        var spent = scenes.Change();
        TakeOver();
        clock.Advance(seconds, building);
        log.Run(ReadWindow);
        log.Run(ReadPointers);
        log.Run(BeforeUpdate);
        scenes.Cast.StartAndUpdate();
        PassTime();
        scenes.Cast.LateUpdate();
        log.Run(Cull);
        log.Run(Layout);
        // Before drawing, where a minimised window waits until it is restored.
        if (hadFocus && !life.HasFocus)
            preferences.Store();
        Draw();
        routines.EndFrame();
        scenes.Cast.RemoveDestroyed();
        log.Run(AfterFrame);
        preferences.StoreWhenDue();
        if (life.IsQuitting)
            End();
        return spent;
    }

    private void TakeOver()
    {
        log.HearOthers();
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
        if (Screen is null || SkipsDrawing || RunsMinimized && Screen.IsMinimized)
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
