using Cairnfall.Engine;

namespace Cairnfall.Rooms;

// What the server sends. After a message that breaks a rule the exchange is closed, and Refusal says which.
public sealed partial class RoomExchange
{
    /// <summary>A server that gives no tick to play for this long is given up, also if it is its clock that holds the ticks back.</summary>
    private static readonly TimeSpan longestWait = TimeSpan.FromSeconds(15);

    /// <summary>A longer frame of this client counts as this much waiting: the ticks may not have been read yet.</summary>
    private static readonly TimeSpan longestFrame = TimeSpan.FromMilliseconds(250);

    private TimeSpan waited, lastFlush;
    private int playedAtLastFlush;

    /// <summary>True from the match's first drawn frame on.</summary>
    private bool hasPlayed;

    private void Receive(ReadOnlySpan<byte> message)
    {
        if (Refusal != null)
            return;
        try
        {
            var reader = new WireReader(message);
            Read(ref reader);
            reader.CheckEnd();
        }
        catch (RefusedMessageException error)
        {
            Refusal = error.Message;
        }
    }

    private void Read(ref WireReader reader)
    {
        switch ((TurnMessage)reader.Byte())
        {
            case TurnMessage.Welcome:
                ReadWelcome(ref reader);
                break;
            case TurnMessage.Ticks:
                ReadTicks(ref reader);
                break;
            case var kind:
                throw new RefusedMessageException($"a message of the kind {(byte)kind}");
        }
    }

    private void ReadWelcome(ref WireReader reader)
    {
        if (config != null)
            throw new RefusedMessageException("a second configuration");
        var index = reader.Byte();
        if (index >= slots)
            throw new RefusedMessageException($"slot {index} of {slots}");
        ReadNewestTick(ref reader);
        config = reader.CheckedBytes(TurnLimits.Config, "bytes of a configuration").ToArray();
        slot = new PlayerSlot(index);
        sender = new TurnSender(index);
    }

    /// <summary>Unreliable ticks may overtake the welcome; they are stored all the same.</summary>
    private void ReadTicks(ref WireReader reader)
    {
        var newest = ReadNewestTick(ref reader);
        if (reader.Int32() is not TickFeed.NoOffset and var offset)
            clock.Add(offset);
        ticks.Read(ref reader, newest);
    }

    private int ReadNewestTick(ref WireReader reader)
    {
        var newest = reader.Int32();
        if (newest is < 0 or > TurnLimits.LastTick)
            throw new RefusedMessageException($"the far tick {newest}");
        NewestTick = int.Max(NewestTick, newest);
        return newest;
    }

    private void WatchServer(TimeSpan now)
    {
        var frame = now - lastFlush;
        waited = ticks.Played > playedAtLastFlush ? TimeSpan.Zero : waited + (frame < longestFrame ? frame : longestFrame);
        playedAtLastFlush = ticks.Played;
        lastFlush = now;
        hasPlayed = true;
        if (IsOpen && waited > longestWait)
            Refusal = $"The server has confirmed no tick for {longestWait.TotalSeconds} seconds.";
    }
}
