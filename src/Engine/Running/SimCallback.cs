namespace Cairnfall.Engine;

/// Tells the application how its match is going. One object serves all messages of its kind: nobody keeps it.
public abstract class SimCallback(SimGame game)
{
    public SimGame Game { get; } = game;
}

public sealed class GameStarted(SimGame game) : SimCallback(game);

/// For every drawn picture, after its ticks and their events.
public sealed class GameViewUpdated(SimGame game) : SimCallback(game);

public sealed class GameDestroyed(SimGame game) : SimCallback(game);

/// The state was replaced by one from elsewhere; what was built up from events is out of date.
public sealed class GameResynced(SimGame game) : SimCallback(game);

/// The way to the other players is lost.
public sealed class Disconnected(SimGame game) : SimCallback(game);

/// The machines of a match do not agree on a tick. All of them print the same one.
public sealed class ChecksumError(SimGame game, int tick, string dump) : SimCallback(game)
{
    public int Tick { get; } = tick;
    public string Dump { get; } = dump;
}

/// Asks what a local player does in a tick. The answer is given while it is asked; without one he does nothing.
public sealed class PollInput(SimGame game) : SimCallback(game)
{
    public PlayerSlot Player { get; private set; }
    public int Tick { get; private set; }
    internal PlayerTurn Turn { get; private set; }

    /// Repeatable: others may expect the same again while the next word is late.
    public void SetInput(Input word, bool isRepeatable = true) => Turn = new PlayerTurn { Word = word, IsRepeatable = isRepeatable };

    internal void Begin(PlayerSlot player, int tick) => (Player, Tick, Turn) = (player, tick, default);
}
