namespace Cairnfall.Rooms;

/// <summary>A message breaks the match's protocol. That ends the sender's part in the match, so a peer causes it once at most.</summary>
internal sealed class RefusedMessageException(string what) : Exception($"Refused: {what}.");

/// <summary>Reads of a WireReader that throw a RefusedMessageException.</summary>
internal static class CheckedReads
{
    extension(ref WireReader reader)
    {
        /// <summary>Call it before using what was read: a broken reader gives zeros.</summary>
        public void Check()
        {
            if (reader.IsBroken)
                throw new RefusedMessageException("a message that is cut short");
        }

        public void CheckEnd()
        {
            reader.Check();
            if (!reader.IsComplete)
                throw new RefusedMessageException($"{reader.Remaining} bytes after the end of a message");
        }

        public int CheckedCount(int most, string what)
        {
            var count = reader.Count();
            reader.Check();
            return count <= most ? count : throw new RefusedMessageException($"{count} {what}, where {most} are allowed");
        }
    }

    public static ReadOnlySpan<byte> CheckedBytes(this scoped ref WireReader reader, int most, string what)
    {
        var bytes = reader.Raw(reader.CheckedCount(most, what));
        reader.Check();
        return bytes;
    }
}
