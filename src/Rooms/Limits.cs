namespace Cairnfall.Rooms;

/// The largest sizes and counts that service and client accept from each other.
public static class Limits
{
    // Bytes of a plugin's message.
    public const int UnreliableMessage = 400, ReliableMessage = 64 * 1024;
}
