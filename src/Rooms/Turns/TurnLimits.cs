using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// The largest sizes and counts that the match server and its clients accept from each other.
internal static class TurnLimits
{
    /// Bytes.
    public const int Config = SimBitStream.Capacity, Record = SimBitStream.Capacity, Command = 32;

    /// Six hours. It bounds the server's history and every client's recording.
    public const int LastTick = 6 * 60 * 60 * Frame.TicksPerSecond;

    /// The confirmed ticks that a client stores before it has played them. The server sends no further ahead.
    public const int Window = 2048;

    /// A client's message repeats this many of its newest turns and hashes, so that a lost message costs nothing.
    public const int RepeatedTurns = 8, RepeatedHashes = 4;

    /// The ticks in one message of the server.
    public const int TicksInMessage = 256;

    /// For one slot, in a whole match.
    public const int Records = 16, Commands = 10_000, Departures = 256;

    /// The records and commands of one player that wait at the server for a tick.
    public const int WaitingMail = 64;
}
