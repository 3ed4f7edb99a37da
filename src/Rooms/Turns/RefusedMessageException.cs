namespace Cairnfall.Rooms;

/// A message of the match's protocol breaks a rule. It ends the sender's part in the match, so it is thrown once for a peer at most.
internal sealed class RefusedMessageException(string what) : Exception($"Refused: {what}.");

/// Reads that refuse a message by name.
internal static class CheckedReads
{
    extension(ref WireReader reader)
    {
        /// Call it before using what was read: a broken reader gives zeros.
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
