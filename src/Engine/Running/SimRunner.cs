namespace Cairnfall.Engine;

/// Runs a match in real time, thirty ticks a second at any frame rate. A thread has at most one; subscriptions to its events and
/// callbacks may precede and outlive it.
public sealed class SimRunner
{
    /// After a long frame the match falls behind rather than making the next frame long as well.
    private const int MostTicksAtOnce = 8;

    private readonly GameViewUpdated viewUpdated;

    /// Time not yet simulated, in TimeSpan ticks times ticks per second, so that no fraction is lost.
    private long owed;
    private bool hasStarted;
    private bool wasConnected = true;

    private SimRunner(MatchSetup setup)
    {
        Game = new SimGame(setup, Events, Callbacks);
        viewUpdated = new GameViewUpdated(Game);
    }

    [field: ThreadStatic] public static SimRunner? Default { get; private set; }
    [field: ThreadStatic] public static Dispatcher<SimEvent> Events => field ??= new();
    [field: ThreadStatic] public static Dispatcher<SimCallback> Callbacks => field ??= new();

    public SimGame Game { get; }
    public bool IsShuttingDown { get; private set; }

    /// The share of the time to the next tick that has passed, 0 to 1, for interpolation.
    public Fixed ShareOfTick => Fixed.Clamp01(Fixed.FromRaw((owed << Fixed.FractionBits) / TimeSpan.TicksPerSecond));

    public static SimRunner Start(MatchSetup setup)
    {
        if (Default != null)
            throw new InvalidOperationException("Another match is still running.");
        return Default = new SimRunner(setup);
    }

    /// The match ends in the next Advance. Repeated calls do nothing.
    public void Shutdown() => IsShuttingDown = true;

    /// Called once per drawn frame: runs the ticks that are due, each with its events, then updates the views.
    public void Advance(TimeSpan elapsed)
    {
        if (IsShuttingDown)
        {
            End();
            return;
        }
        if (!hasStarted)
        {
            hasStarted = true;
            Callbacks.Send(new GameStarted(Game));
        }
        Tick(elapsed);
        if (wasConnected && !Game.IsConnected)
            Callbacks.Send(new Disconnected(Game));
        wasConnected = Game.IsConnected;
        Callbacks.Send(viewUpdated);
    }

    private void Tick(TimeSpan elapsed)
    {
        owed += elapsed.Ticks * Frame.TicksPerSecond;
        try
        {
            for (var i = 0; i < MostTicksAtOnce && owed >= TimeSpan.TicksPerSecond && !IsShuttingDown; i++)
            {
                owed -= TimeSpan.TicksPerSecond;
                Game.Tick();
            }
        }
        catch (FrameFullException error)
        {
            Log.Error($"The match ends in tick {Game.VerifiedFrame.Number}. {error.Message}");
            Shutdown();
        }
        if (!Game.IsShared)
            owed %= TimeSpan.TicksPerSecond;
    }

    private void End()
    {
        if (Default != this)
            return;
        Callbacks.Send(new GameDestroyed(Game));
        Default = null;
        Game.Dispose();
    }
}
