namespace Cairnfall.Engine;

/// <summary>
/// Base of the data that reaches a match from outside. It is serialised even within one machine, so a field that Serialize omits
/// never arrives.
/// </summary>
public abstract class StreamRecord
{
    /// <summary>The same routine in both directions: writing fills the stream, reading fills the fields.</summary>
    public abstract void Serialize(SimBitStream stream);

    public byte[] ToByteArray()
    {
        var stream = new SimBitStream();
        Serialize(stream);
        return stream.ToArray();
    }
}

/// <summary>A player's data, sent once the match has begun. Read-only on arrival.</summary>
public abstract class PlayerRecord : StreamRecord;

/// <summary>A player's action apart from the input word. It is executed in one tick and keeps no state.</summary>
public abstract class PlayerCommand : StreamRecord
{
    /// <summary>If false, the command waits until the pause is over.</summary>
    public virtual bool RunsInPause => false;
}

public static class StreamRecordExtensions
{
    /// <summary>Fills the record from bytes that another one wrote.</summary>
    public static T From<T>(this T record, byte[] written) where T : StreamRecord
    {
        record.Serialize(new SimBitStream(written));
        return record;
    }
}
