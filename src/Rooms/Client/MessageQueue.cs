namespace Cairnfall.Rooms;

/// <summary>A bounded queue of messages from one thread to one other. Its two buffers are swapped, so it makes no garbage.</summary>
internal sealed class MessageQueue
{
    private readonly Lock gate = new();
    private WireWriter filling = new(), draining = new();
    private int drained;

    /// <summary>Only for the thread that takes the messages.</summary>
    public bool IsEmpty
    {
        get
        {
            lock (gate)
                return filling.Length == 0 && drained == draining.Length;
        }
    }

    /// <summary>False if a reliable message finds no space. Unreliable ones are dropped much earlier, to keep that space free.</summary>
    public bool TryPut(ReadOnlySpan<byte> message)
    {
        var isReliable = message[0] != (byte)MessageKind.PluginUnreliable;
        lock (gate)
        {
            if (filling.Length + message.Length > (isReliable ? Limits.WaitingBytes : Limits.WaitingBytes / 16))
                return !isReliable;
            filling.Bytes(message);
            return true;
        }
    }

    /// <summary>Makes what was put so far available to TryTake. Taking therefore ends however fast the other thread puts.</summary>
    public void Fetch()
    {
        if (drained < draining.Length)
            return;
        drained = 0;
        lock (gate)
            (filling, draining) = (draining.Clear(), filling);
    }

    /// <summary>The message is valid until the next Fetch.</summary>
    public bool TryTake(out ReadOnlySpan<byte> message)
    {
        var wire = new WireReader(draining.Written[drained..]);
        message = wire.Bytes(int.MaxValue);
        drained = draining.Length - wire.Remaining;
        return !wire.IsBroken;
    }
}
