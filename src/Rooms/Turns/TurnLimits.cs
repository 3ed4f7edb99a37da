using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>The largest sizes and counts that the match server and its clients accept from each other.</summary>
internal static class TurnLimits
{
    /// <summary>Bytes.</summary>
    public const int Config = SimBitStream.Capacity, Record = SimBitStream.Capacity, Command = 32;

    /// <summary>Six hours. It bounds the server's history and every client's recording.</summary>
    public const int LastTick = 6 * 60 * 60 * Frame.TicksPerSecond;

    /// <summary>The confirmed ticks that a client stores before it has played them. The server sends no further ahead.</summary>
    public const int Window = 2048;

    /// <summary>A client's message repeats this many of its newest turns and hashes, so that a lost message costs nothing.</summary>
    public const int RepeatedTurns = 8, RepeatedHashes = 4;

    /// <summary>The ticks in one message of the server.</summary>
    public const int TicksInMessage = 256;

    /// <summary>For one slot, in a whole match.</summary>
    public const int Records = 16, Commands = 10_000, Departures = 256;

    /// <summary>The records and commands of one player that wait at the server for a tick.</summary>
    public const int WaitingMail = 64;
}
