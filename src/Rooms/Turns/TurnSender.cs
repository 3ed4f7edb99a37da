using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>A client's newest turns and hashes, and the messages that carry them to the server.</summary>
internal sealed class TurnSender(int slot)
{
    private readonly (PlayerTurn Turn, int Mail)[] turns = new (PlayerTurn, int)[TurnLimits.RepeatedTurns];
    private readonly ulong[] hashes = new ulong[TurnLimits.RepeatedHashes];
    private readonly WireWriter writer = new();
    private int newestTurn, turnCount, newestHash, hashCount, nextMail;

    /// <summary>True if a turn was added since the last Turns message.</summary>
    public bool HasNews { get; private set; }

    /// <summary>Returns the reliable message for a turn with a record or a command, and an empty span for any other.</summary>
    public ReadOnlySpan<byte> Add(int tick, in PlayerTurn turn)
    {
        if (turn.Command?.Length > TurnLimits.Command)
            throw new ArgumentException($"a command of {turn.Command.Length} bytes; {TurnLimits.Command} fit", nameof(turn));
        turnCount = tick == newestTurn + 1 ? int.Min(turnCount + 1, turns.Length) : 1;
        newestTurn = tick;
        HasNews = true;

        // A record is too large to repeat. Its command has the same number, so it goes with the record alone.
        turns[tick % turns.Length] = (turn.Record == null ? turn : turn with { Record = null, Command = null }, nextMail);
        if (turn is { Record: null, Command: null })
            return [];
        WireTurn.Write(writer.Clear().Enum(TurnMessage.Mail).Int32(tick), turn);
        return writer.Count(nextMail++).Written;
    }

    public void AddHash(int tick, ulong hash)
    {
        hashCount = tick == newestHash + 1 ? int.Min(hashCount + 1, hashes.Length) : 1;
        newestHash = tick;
        hashes[tick % hashes.Length] = hash;
    }

    /// <summary>The Turns message. For confirmed ticks it repeats only the newest turn: it shows that the player is not absent.</summary>
    public ReadOnlySpan<byte> Write(TimeSpan now, int played, int confirmed)
    {
        writer.Clear().Enum(TurnMessage.Turns).Byte((byte)slot).Int32((int)now.TotalMilliseconds).Int32(played);

        var count = newestHash == played ? hashCount : 0;
        writer.Count(count);
        for (var tick = played - count + 1; tick <= played; tick++)
            writer.UInt64(hashes[tick % hashes.Length]);

        count = int.Min(turnCount, int.Max(newestTurn - confirmed, HasNews ? 1 : 0));
        writer.Int32(newestTurn).Count(count);
        for (var tick = newestTurn - count + 1; tick <= newestTurn; tick++)
        {
            var (turn, mail) = turns[tick % turns.Length];
            WireTurn.Write(writer, turn);
            if (turn.Command != null)
                writer.Count(mail);
        }
        HasNews = false;
        return writer.Written;
    }
}
