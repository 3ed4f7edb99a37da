namespace Cairnfall.Engine;

/// Exchanges the players' turns between the machines of a match.
public interface IExchange
{
    /// True if other machines take part, whose turns arrive with a delay.
    bool IsShared { get; }

    /// False when the connection is lost.
    bool IsOpen { get; }

    string? RoomName { get; }

    /// Every machine offers a configuration; all get the first one back.
    byte[] Agree(byte[] config);

    void Send(int tick, int player, in PlayerTurn turn);

    /// The turns of all players for the tick, or false while some are missing. `now` is this machine's current tick.
    bool TryReceive(int tick, int now, out PlayerTurns turns);

    /// Reports this machine's hash of a tick. True if the machines have diverged and each should dump this tick.
    bool Compare(int tick, ulong hash);
}
