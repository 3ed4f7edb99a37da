using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// The steps of a drawn frame, and who takes part in them.
public sealed partial class Show
{
    private readonly List<(int Order, Action Draw)> drawers = [];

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

    /// Frames until someone quits. A polite request to end the process counts as closing the window.
    /// Begin: the program's first step. From there on async methods come back to this thread, whoever finished what they
    /// waited for. Frames by hand leave that to the test runner: it would wait for ever for its own steps in a show's queue.
    public void Run(Action? begin = null)
    {
        var before = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(mainThread);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        worker.Begin();
        log.Run(begin);
        var pacer = new Pacer();
        var building = 0.0;
        while (!life.IsOver)
            building = Frame(pacer.WaitForFrame(clock.FrameCap), building);
        SynchronizationContext.SetSynchronizationContext(before);

        void Close(PosixSignalContext signal)
        {
            // Asked twice, it ends at once.
            signal.Cancel = !life.IsQuitting;
            life.Quit();
        }
    }

    /// One drawn frame that took so many seconds of real time. The order of its steps is what the application relies on.
    public void Frame(double seconds) => Frame(seconds, building: 0);

    /// Building: the part of those seconds that went into scenes. Returns the same for the next frame.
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
        Draw();
        routines.EndFrame();
        scenes.Cast.RemoveDestroyed();
        if (hadFocus && !life.HasFocus)
            preferences.Store();
        preferences.StoreWhenDue();
        if (life.IsQuitting)
            End();
        return spent;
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
