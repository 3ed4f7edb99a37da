namespace Cairnfall.Engine;

/// <summary>A stream is malformed. The sender is at fault, and none of its data is used.</summary>
public sealed class UnreadableStreamException(string reason) : Exception($"Unreadable: {reason}.");
