using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>The raisers of all events of one frame; generated code extends it.</summary>
public readonly struct FrameEvents(Frame frame)
{
    public Frame Frame { get; } = frame;

    /// <summary>An event of this class from the pool, for a generated raiser to fill. Null when it may not be raised now.</summary>
    public T? Take<T>(int id, EventFlags flags) where T : SimEvent, new()
    {
        if ((flags & EventFlags.Synced) != 0 && !Frame.IsVerified)
            return null;
        var raised = Frame.Match.Events.Take<T>(id);
        raised.Id = id;
        raised.Flags = flags;
        raised.Tick = Frame.Number;
        return raised;
    }

    public T Queue<T>(T raised, int fieldHash) where T : SimEvent
    {
        raised.FieldHash = fieldHash;
        Frame.Match.Events.Queue(raised);
        return raised;
    }

    /// <summary>
    /// A field's hash, the same on every machine. A 32-bit value hashes to itself; longer ones are mixed, because an event's field
    /// hashes are only added up, and a collision would drop an event as a duplicate.
    /// </summary>
    public static int HashOf<T>(in T value) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value));
        if (bytes.Length == sizeof(int))
            return BinaryPrimitives.ReadInt32LittleEndian(bytes);
        var hash = 0;
        foreach (var part in bytes)
        {
            hash = (hash ^ part) * 0x5BD1E995;
            hash ^= hash >>> 15;
        }
        return hash;
    }
}
