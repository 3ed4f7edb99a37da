namespace Cairnfall.Engine;

/// Base of the callbacks from a match to the application. One object is reused for all messages of its kind: do not keep it.
public abstract class SimCallback(SimGame game)
{
    public SimGame Game { get; } = game;
}

public sealed class GameStarted(SimGame game) : SimCallback(game);

/// Sent once per drawn frame, after its ticks and their events.
public sealed class GameViewUpdated(SimGame game) : SimCallback(game);

/// A rollback has replayed the predicted ticks, and the predicted frame is at the same tick as before. Sent before the replay's events.
public sealed class GameCorrected : SimCallback
{
    private readonly LastPlaces before;

    internal GameCorrected(SimGame game, LastPlaces before) : base(game) => this.before = before;

    /// The transform that this handle had before the rollback, on the map of that time; null if it had none.
    public SimTransform? Before(EntityHandle entity) => before.Find(entity);
}

/// An event that was delivered from a predicted tick has not happened, neither in that tick nor near it.
public sealed class EventRevoked(SimGame game) : SimCallback(game)
{
    /// The event's class.
    public Type Kind { get; private set; } = typeof(SimEvent);
    public EventKey Key { get; private set; }

    internal void Send(Type kind, EventKey key)
    {
        Kind = kind;
        Key = key;
        Game.Callbacks.Send(this);
    }
}

public sealed class GameDestroyed(SimGame game) : SimCallback(game);

/// This machine joined late and has played the ticks so far without their events. Follows GameStarted.
public sealed class GameResynced(SimGame game) : SimCallback(game);

/// The connection to the other players is lost.
public sealed class Disconnected(SimGame game) : SimCallback(game);

/// The machines of a match have diverged. All of them dump the same tick.
public sealed class ChecksumError(SimGame game, int tick, string dump) : SimCallback(game)
{
    public int Tick { get; } = tick;
    public string Dump { get; } = dump;
}

/// Polls a local player's input for a tick. Call SetInput within the callback; otherwise the input is empty.
public sealed class PollInput(SimGame game) : SimCallback(game)
{
    public PlayerSlot Player { get; private set; }
    public int Tick { get; private set; }
    internal PlayerTurn Turn { get; private set; }

    /// isRepeatable: the word may stand in for later ones that are missing. False for a word that holds a single press.
    public void SetInput(Input word, bool isRepeatable = true) => Turn = new PlayerTurn { Word = word, IsRepeatable = isRepeatable };

    internal void Begin(PlayerSlot player, int tick)
    {
        Player = player;
        Tick = tick;
        SetInput(default);
    }
}
