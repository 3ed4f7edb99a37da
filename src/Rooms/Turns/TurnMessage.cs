namespace Cairnfall.Rooms;

/// <summary>
/// The first byte of a message between the match server and a client.
/// Turns and ticks travel unreliably, and each message repeats the newest ones, so a loss is repaired by the next message. Whatever
/// must not be lost even when many messages are (records, commands, ticks that stay unacknowledged) is also sent reliably.
/// </summary>
internal enum TurnMessage : byte
{
    /// <summary>Client, reliable: it listens now.</summary>
    Hello = 1,

    /// <summary>The master's client, reliable: the configuration's bytes.</summary>
    Offer,

    /// <summary>Client, unreliable: slot, its time, the last tick it has played, its newest hashes and turns.</summary>
    Turns,

    /// <summary>Client, reliable: one turn that has a record or a command.</summary>
    Mail,

    /// <summary>Server, reliable: the client's slot, the newest confirmed tick and the configuration's bytes.</summary>
    Welcome,

    /// <summary>Server, either way: the newest confirmed tick, the clock's offset, a run of confirmed ticks.</summary>
    Ticks,
}
