namespace Cairnfall.Engine;

/// Something that reaches a match from outside. It travels as bytes even within one machine: what is not written
/// does not arrive anywhere.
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

/// What a player brings into the match, sent once it has begun. Read-only on arrival.
public abstract class PlayerRecord : StreamRecord;

/// Something that a player does beside his input word. It is carried out in one tick and keeps nothing.
public abstract class PlayerCommand : StreamRecord
{
    /// Others wait until the match goes on.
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
