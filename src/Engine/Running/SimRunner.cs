namespace Cairnfall.Engine;

/// <summary>
/// Runs a match in real time, thirty ticks a second at any frame rate. A thread has at most one default runner; subscriptions to
/// its events and callbacks may precede and outlive it.
/// </summary>
public sealed class SimRunner
{
    /// <summary>After a long frame the match falls behind rather than making the next frame long as well.</summary>
    private const int MostTicksAtOnce = 8;

    /// <summary>A shared match cannot fall behind, so it catches up in larger steps.</summary>
    private const int MostSharedTicksAtOnce = 64;

    /// <summary>Of the ticks due at once, only the newest take input: earlier turns would arrive too late and lose a press.</summary>
    private const int PolledTicks = 2;

    private readonly GameViewUpdated viewUpdated;

    /// <summary>Time not yet simulated, in TimeSpan ticks times ticks per second, so that no fraction is lost.</summary>
    private long owed;
    private bool hasStarted, hasEnded;
    private bool wasConnected = true;

    /// <summary>A runner beside the default one, with the game's own dispatchers. It disposes the game when the match ends.</summary>
    public SimRunner(SimGame game)
    {
        Game = game;
        viewUpdated = new GameViewUpdated(Game);
    }

    [field: ThreadStatic] public static SimRunner? Default { get; private set; }
    [field: ThreadStatic] public static Dispatcher<SimEvent> Events => field ??= new();
    [field: ThreadStatic] public static Dispatcher<SimCallback> Callbacks => field ??= new();

    public SimGame Game { get; }
    public bool IsShuttingDown { get; private set; }

    /// <summary>The share of the time to the next tick that has passed, 0 to 1, for interpolation.</summary>
    public Fixed ShareOfTick => Fixed.FromRaw((long.Min(owed, Pace.OneTick) << Fixed.FractionBits) / Pace.OneTick);

    public static SimRunner Start(MatchSetup setup)
    {
        if (Default != null)
            throw new InvalidOperationException("Another match is still running.");
        return Default = new SimRunner(new SimGame(setup, Events, Callbacks));
    }

    /// <summary>The match ends in the next Advance. Repeated calls do nothing.</summary>
    public void Shutdown() => IsShuttingDown = true;

    /// <summary>Called once per drawn frame: runs the ticks that are due, each with its events, then updates the views.</summary>
    public void Advance(TimeSpan elapsed)
    {
        if (IsShuttingDown)
        {
            End();
            return;
        }
        try
        {
            Play(elapsed);
        }
        catch (FrameFullException error)
        {
            Log.Error($"The match ends in tick {Game.VerifiedFrame.Number}. {error.Message}");
            Shutdown();
        }
        if (wasConnected && !Game.IsConnected)
            Game.Callbacks.Send(new Disconnected(Game));
        wasConnected = Game.IsConnected;
        if (hasStarted)
            Game.Callbacks.Send(viewUpdated);
    }

    private void Play(TimeSpan elapsed)
    {
        if (hasStarted || TryStart())
            Tick(elapsed);
        Game.Flush();
    }

    /// <summary>A machine that came late starts once it has played the ticks so far, which may take several drawn frames.</summary>
    private bool TryStart()
    {
        var isLate = Game.IsJoining;
        if (isLate && !Game.CatchUp())
            return false;
        hasStarted = true;
        Game.Callbacks.Send(new GameStarted(Game));
        if (isLate)
            Game.Callbacks.Send(new GameResynced(Game));
        return true;
    }

    private void Tick(TimeSpan elapsed)
    {
        var passed = elapsed.Ticks * Frame.TicksPerSecond;
        owed += passed;
        if (Game.Clock is { } clock)
            owed = Pace.Adjust(owed, passed, clock.Ticks * Frame.TicksPerSecond - Game.PredictedFrame.Number * Pace.OneTick);

        var most = Game.IsShared ? MostSharedTicksAtOnce : MostTicksAtOnce;
        for (var i = 0; i < most && owed >= Pace.OneTick && !IsShuttingDown; i++)
        {
            var isOverdue = Game.Clock != null && owed >= (PolledTicks + 1) * Pace.OneTick;
            if (!Game.Step(isPolled: !isOverdue))
                break;
            owed -= Pace.OneTick;
        }
        if (!Game.IsShared)
            owed %= Pace.OneTick;
    }

    private void End()
    {
        if (hasEnded)
            return;
        hasEnded = true;
        Game.Callbacks.Send(new GameDestroyed(Game));
        if (Default == this)
            Default = null;
        Game.Dispose();
    }
}
