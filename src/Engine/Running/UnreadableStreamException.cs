namespace Cairnfall.Engine;

/// The bytes are not what they should be. Who wrote them is at fault, and nothing of them is used.
public sealed class UnreadableStreamException(string reason) : Exception($"Unreadable: {reason}.");
