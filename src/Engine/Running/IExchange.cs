namespace Cairnfall.Engine;

/// Where the turns of everybody who plays a match come together.
public interface IExchange
{
    /// Others take part on machines of their own, and their turns need some time.
    bool IsShared { get; }

    /// False when the way to the others is lost.
    bool IsOpen { get; }

    string? RoomName { get; }

    /// Everybody may bring a configuration. What comes back is the one that all of them play: the first.
    byte[] Agree(byte[] config);

    void Send(int tick, int player, in PlayerTurn turn);

    /// The turns of all players for the tick, or false while some are on their way. Now is the tick that this machine is at.
    bool TryReceive(int tick, int now, out PlayerTurns turns);

    /// Says what this machine made of a tick. True when the machines do not agree, and each of them is to print this tick.
    bool Compare(int tick, ulong hash);
}
