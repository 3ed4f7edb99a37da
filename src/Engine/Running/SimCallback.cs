namespace Cairnfall.Engine;

/// <summary>Base of the callbacks from a match to the application. One object serves all messages of its kind: do not keep it.</summary>
public abstract class SimCallback(SimGame game)
{
    public SimGame Game { get; } = game;
}

public sealed class GameStarted(SimGame game) : SimCallback(game);

/// <summary>Sent once per drawn frame, after its ticks and their events.</summary>
public sealed class GameViewUpdated(SimGame game) : SimCallback(game);

/// <summary>A rollback has replayed the predicted ticks, up to the same tick as before. Sent before the replay's events.</summary>
public sealed class GameCorrected : SimCallback
{
    private readonly LastPlaces before;

    internal GameCorrected(SimGame game, LastPlaces before) : base(game) => this.before = before;

    /// <summary>The transform that this handle had before the rollback, on the map of that time; null if it had none.</summary>
    public SimTransform? Before(EntityHandle entity) => before.Find(entity);
}

/// <summary>An event that was delivered from a predicted tick has not happened, neither in that tick nor near it.</summary>
public sealed class EventRevoked(SimGame game) : SimCallback(game)
{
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

/// <summary>This machine joined late and has played the ticks so far without their events. Follows GameStarted.</summary>
public sealed class GameResynced(SimGame game) : SimCallback(game);

/// <summary>The connection to the other players is lost.</summary>
public sealed class Disconnected(SimGame game) : SimCallback(game);

/// <summary>The machines of a match have diverged. All of them dump the same tick.</summary>
public sealed class ChecksumError(SimGame game, int tick, string dump) : SimCallback(game)
{
    public int Tick { get; } = tick;
    public string Dump { get; } = dump;
}

/// <summary>Polls a local player's input for a tick. Call SetInput within the callback; otherwise the input is empty.</summary>
public sealed class PollInput(SimGame game) : SimCallback(game)
{
    public PlayerSlot Player { get; private set; }
    public int Tick { get; private set; }
    internal PlayerTurn Turn { get; private set; }

    /// <summary>isRepeatable: the word may stand in for later ones that are missing. False for a word that holds a single press.</summary>
    public void SetInput(Input word, bool isRepeatable = true) => Turn = new PlayerTurn { Word = word, IsRepeatable = isRepeatable };

    internal void Begin(PlayerSlot player, int tick)
    {
        Player = player;
        Tick = tick;
        SetInput(default);
    }
}
