/*
 * Turns one player's turn into bytes and back. Write puts down the flags, four bytes for the word,
 * then the record and the command, each with its length and only when present; the constructor
 * reads in the same order, so a change to one needs the same change in the other. The constructor
 * keeps only slices of the message, which lets WireTick.Skip pass over turns without copying them.
 */
using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>A turn as it stands in a message: flags, the word, then its record and command. Only ToTurn allocates.</summary>
internal readonly ref struct WireTurn
{
    [Flags]
    private enum Flags : byte { Repeatable = 1, Left = 2, Record = 4, Command = 8, All = 15 }

    private readonly Flags flags;
    private readonly ReadOnlySpan<byte> record, command;

    public WireTurn(scoped ref WireReader reader)
    {
        flags = (Flags)reader.Byte();
        // All is 15, so any higher bit is refused: 16 throws, while 5 is a repeatable turn with a
        // record.
        if (flags > Flags.All)
            throw new RefusedMessageException($"a turn with the flags {(byte)flags}");
        Word = new Input { byteData = reader.UInt32() };
        reader.Check();
        record = HasRecord ? reader.CheckedBytes(TurnLimits.Record, "bytes of a record") : default;
        command = HasCommand ? reader.CheckedBytes(TurnLimits.Command, "bytes of a command") : default;
    }

    public Input Word { get; }
    public bool IsRepeatable => (flags & Flags.Repeatable) != 0;
    public bool HasLeft => (flags & Flags.Left) != 0;
    public bool HasRecord => (flags & Flags.Record) != 0;
    public bool HasCommand => (flags & Flags.Command) != 0;

    public PlayerTurn ToTurn() => new()
    {
        Word = Word,
        IsRepeatable = IsRepeatable,
        HasLeft = HasLeft,
        Record = HasRecord ? record.ToArray() : null,
        Command = HasCommand ? command.ToArray() : null,
    };

    public static void Write(WireWriter writer, in PlayerTurn turn)
    {
        // A command alone on a repeatable turn gives 1 | 8 = 9. An empty array still sets its
        // flag, so it does not come back as null.
        writer.Byte((byte)((turn.IsRepeatable ? Flags.Repeatable : 0) | (turn.HasLeft ? Flags.Left : 0)
            | (turn.Record != null ? Flags.Record : 0) | (turn.Command != null ? Flags.Command : 0)));
        writer.UInt32(turn.Word.byteData);
        if (turn.Record != null)
            writer.Bytes(turn.Record);
        if (turn.Command != null)
            writer.Bytes(turn.Command);
    }
}
