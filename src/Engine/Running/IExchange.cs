namespace Cairnfall.Engine;

/// Exchanges the players' turns between the machines of a match.
public interface IExchange
{
    /// True if other machines take part, whose turns arrive with a delay.
    bool IsShared { get; }

    /// False when the connection is lost and every tick that had arrived has been received.
    bool IsOpen { get; }

    string? RoomName { get; }

    /// The newest tick that a server is known to have confirmed; 0 without a server.
    int NewestTick { get; }

    /// The time in the match that this machine should have reached, for its turns to arrive on time. Null while no server tells it.
    TimeSpan? Clock { get; }

    /// The configuration that all machines play, given the one that this machine would choose.
    byte[] Agree(byte[] config);

    /// A wish: the confirmed tick may hold another word, and a record or command may come back in a later tick.
    void Send(int tick, int player, in PlayerTurn turn);

    /// Called after the ticks of a drawn frame, also when there were none. Passes on what Send and Compare have collected.
    void Flush();

    /// The confirmed turns of all players, or false while the tick is not confirmed. `now` is this machine's current tick.
    bool TryReceive(int tick, int now, out PlayerTurns turns);

    /// Reports this machine's hash of a tick. True if the machines have diverged and each should dump this tick.
    bool Compare(int tick, ulong hash);
}
