namespace Cairnfall.Engine;

/// <summary>Exchanges the players' turns between the machines of a match.</summary>
public interface IExchange
{
    /// <summary>True if other machines take part, whose turns arrive with a delay.</summary>
    bool IsShared { get; }

    /// <summary>False when the connection is lost and every tick that had arrived has been received.</summary>
    bool IsOpen { get; }

    string? RoomName { get; }

    /// <summary>The newest tick that a server is known to have confirmed; 0 without a server.</summary>
    int NewestTick { get; }

    /// <summary>The match time that this machine should be at for its turns to arrive on time. Null while no server tells it.</summary>
    TimeSpan? Clock { get; }

    /// <summary>The configuration that all machines play, given the one that this machine would choose.</summary>
    byte[] Agree(byte[] config);

    /// <summary>Proposes a turn: the confirmed tick may hold another word, and a record or command may come back in a later tick.</summary>
    void Send(int tick, int player, in PlayerTurn turn);

    /// <summary>Called after the ticks of a drawn frame, even if there were none. Passes on what Send and Compare collected.</summary>
    void Flush();

    /// <summary>The confirmed turns of all players; false while the tick is not confirmed. `now` is this machine's current tick.</summary>
    bool TryReceive(int tick, int now, out PlayerTurns turns);

    /// <summary>Reports this machine's hash of a tick. True if the machines have diverged and each should dump this tick.</summary>
    bool Compare(int tick, ulong hash);
}
