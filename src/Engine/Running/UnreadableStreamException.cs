namespace Cairnfall.Engine;

/// A stream is malformed. The sender is at fault, and none of its data is used.
public sealed class UnreadableStreamException(string reason) : Exception($"Unreadable: {reason}.");
