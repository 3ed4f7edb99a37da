using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>A confirmed tick as it stands in a message: a byte with one bit for each slot whose turn follows, then those turns.</summary>
internal static class WireTick
{
    /// <summary>In the first byte: the clients' hashes have differed, and each dumps its frame of this tick.</summary>
    private const int DumpBit = 0x80;

    /// <summary>The turn of a slot without input. It is left out of the message.</summary>
    public static PlayerTurn Idle => new() { IsRepeatable = true };

    public static void Write(WireWriter writer, in PlayerTurns turns, bool isDumped)
    {
        var head = isDumped ? DumpBit : 0;
        for (var slot = 0; slot < Input.MAX_COUNT; slot++)
            head |= IsIdle(turns[slot]) ? 0 : 1 << slot;
        writer.Byte((byte)head);
        foreach (var turn in turns)
        {
            if (!IsIdle(turn))
                WireTurn.Write(writer, turn);
        }
    }

    public static PlayerTurns Read(ref WireReader reader, int slots, out bool isDumped)
    {
        var head = ReadHead(ref reader, slots);
        isDumped = (head & DumpBit) != 0;
        var turns = default(PlayerTurns);
        for (var slot = 0; slot < Input.MAX_COUNT; slot++)
            turns[slot] = (head >> slot & 1) != 0 ? new WireTurn(ref reader).ToTurn() : Idle;
        return turns;
    }

    public static void Skip(ref WireReader reader, int slots)
    {
        for (var left = int.PopCount(ReadHead(ref reader, slots) & ~DumpBit); left > 0; left--)
            _ = new WireTurn(ref reader);
    }

    private static int ReadHead(ref WireReader reader, int slots)
    {
        var head = reader.Byte();
        reader.Check();
        return (head & ~DumpBit) >> slots == 0 ? head : throw new RefusedMessageException("a turn for a slot that does not exist");
    }

    private static bool IsIdle(in PlayerTurn turn) =>
        turn is { Word.byteData: 0, IsRepeatable: true, HasLeft: false, Record: null, Command: null };
}
