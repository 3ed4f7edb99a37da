namespace Cairnfall.Engine;

// Operations on the whole state of a match. It is all plain memory, and unused memory is zero.
public sealed unsafe partial class Frame
{
    /// <summary>The other frame must belong to the same match.</summary>
    public void CopyFrom(Frame other) => memory.CopyFrom(other.memory);

    /// <summary>Equal for equal states, on every machine.</summary>
    public ulong Hash()
    {
        var hash = new FrameHash();
        memory.Visit(ref hash);
        return hash.Result;
    }

    public void Save(Stream stream)
    {
        var writer = new BlockWriter(stream);
        memory.Visit(ref writer);
        stream.Write(BitConverter.GetBytes(Hash()));
    }

    /// <summary>Reads a frame saved by the same build. Damaged data is refused and leaves the frame empty.</summary>
    public void Load(Stream stream)
    {
        memory.Reset();
        try
        {
            var reader = new BlockReader(stream);
            memory.Visit(ref reader);
            var hash = 0UL;
            reader.Take(&hash, sizeof(ulong));
            if (hash != Hash())
                throw new UnreadableStreamException("the frame is damaged");
        }
        catch
        {
            memory.Reset();
            throw;
        }
    }

    private readonly struct BlockWriter(Stream stream) : IBlockVisitor
    {
        public void Take(void* block, int size) => stream.Write(new ReadOnlySpan<byte>(block, size));
    }

    private readonly struct BlockReader(Stream stream) : IBlockVisitor
    {
        public void Take(void* block, int size)
        {
            if (stream.ReadAtLeast(new Span<byte>(block, size), size, false) < size)
                throw new UnreadableStreamException("the frame ends too early");
        }
    }
}
