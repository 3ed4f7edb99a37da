namespace Cairnfall.Rooms;

/// <summary>
/// The end of a connection, with a sentence for the log or the player. As a reliable message it arrives after everything sent
/// before it; the same bytes go with a refusal or a disconnect of the transport.
/// </summary>
internal sealed record Goodbye(DisconnectCause Cause, string Reason)
{
    public static readonly Goodbye Unreadable = new(DisconnectCause.Malformed, "A message could not be read.");

    public byte[] ToMessage() => [.. new WireWriter().Begin(MessageKind.Goodbye).Enum(Cause).Label(Reason, Limits.Reason).Written];

    /// <summary>Null if the bytes are anything else.</summary>
    public static Goodbye? FromMessage(ReadOnlySpan<byte> message)
    {
        var wire = new WireReader(message);
        if (wire.Enum<MessageKind>() != MessageKind.Goodbye)
            return null;
        var goodbye = new Goodbye(wire.Enum<DisconnectCause>(), wire.Label(Limits.Reason));
        return wire.IsComplete ? goodbye : null;
    }
}
