namespace Cairnfall.Engine;

/// Base of the data that reaches a match from outside. It is serialised even within one machine, so a field that Serialize omits
/// never arrives.
public abstract class StreamRecord
{
    /// The same routine in both directions: writing fills the stream, reading fills the fields.
    public abstract void Serialize(SimBitStream stream);

    public byte[] ToByteArray()
    {
        var stream = new SimBitStream();
        Serialize(stream);
        return stream.ToArray();
    }
}

/// A player's data, sent once the match has begun. Read-only on arrival.
public abstract class PlayerRecord : StreamRecord;

/// A player's action apart from the input word. It is executed in one tick and keeps no state.
public abstract class PlayerCommand : StreamRecord
{
    /// If false, the command waits until the pause is over.
    public virtual bool RunsInPause => false;
}

public static class StreamRecordExtensions
{
    /// Fills the record from bytes that another one wrote.
    public static T From<T>(this T record, byte[] written) where T : StreamRecord
    {
        record.Serialize(new SimBitStream(written));
        return record;
    }
}
