namespace Cairnfall.Rooms;

/// The first byte of a message between the match server and a client.
/// Turns and ticks travel unreliably, and each message repeats the newest ones, so a loss is repaired by the next message. Whatever
/// must not be lost even when many messages are (records, commands, ticks that stay unacknowledged) is also sent reliably.
internal enum TurnMessage : byte
{
    /// Client, reliable: it listens now.
    Hello = 1,

    /// The master's client, reliable: the configuration's bytes.
    Offer,

    /// Client, unreliable: slot, its time, the last tick it has played, its newest hashes and turns.
    Turns,

    /// Client, reliable: one turn that has a record or a command.
    Mail,

    /// Server, reliable: the client's slot, the newest confirmed tick and the configuration's bytes.
    Welcome,

    /// Server, either way: the newest confirmed tick, the clock's offset, a run of confirmed ticks.
    Ticks,
}
