namespace Cairnfall.Engine;

/// Plays a match in real time, thirty ticks a second whatever the pictures do. There is at most one at a time for a thread;
/// subscriptions to its events and callbacks are there before it and stay after it.
public sealed class SimRunner
{
    /// After a long picture the match falls behind rather than making the next one long as well.
    private const int MostTicksAtOnce = 8;

    private readonly GameViewUpdated viewUpdated;

    /// Time that no tick has covered yet, in TimeSpan ticks multiplied by the ticks of a second: no share of a tick gets lost.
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

    /// How much of the time to the next tick has passed, 0 to 1: pictures show things that far on their way.
    public Fixed ShareOfTick => Fixed.Clamp01(Fixed.FromRaw((owed << Fixed.FractionBits) / TimeSpan.TicksPerSecond));

    public static SimRunner Start(MatchSetup setup)
    {
        if (Default != null)
            throw new InvalidOperationException("Another match is still running.");
        return Default = new SimRunner(setup);
    }

    /// The match ends with the next picture. Asking again changes nothing.
    public void Shutdown() => IsShuttingDown = true;

    /// For every picture, with the time since the last one: the ticks that are due, each with its events, then the views.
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
