namespace Cairnfall.Rooms;

/// The largest sizes and counts that service and client accept from each other.
public static class Limits
{
    /// Bytes of a plugin's message.
    public const int UnreliableMessage = 400, ReliableMessage = 64 * 1024;

    /// UTF-8 bytes of a name (player, room, lobby, plugin, property key, version, fingerprint) and of a reason.
    public const int Name = 128, Reason = 240;

    /// Entries of a property table or conditions of a filter; bytes of all properties of a room and of a player.
    public const int Properties = 32, RoomPropertyBytes = 48 * 1024, PlayerPropertyBytes = 2 * 1024;

    /// Players of a room; connections of a server. The host's own client gets in beyond that number.
    public const int Players = 2, Connections = 8;

    /// The transport remembers an ended connection for one time-out. With this many in its memory, no guest is admitted.
    public const int RememberedConnections = 256;

    /// What one client may send in the long run, and how many seconds' worth of it at once. More is flooding.
    public const int MessagesPerSecond = 500, BytesPerSecond = 64 * 1024, BurstSeconds = 10;

    /// Reliable packets (up to a kilobyte each) that may wait for a slow peer; bytes that may wait for a busy main thread.
    public const int WaitingPackets = 4096, WaitingBytes = 4 * 1024 * 1024;

    /// Messages that one call of RoomClient.Service handles; the rest waits for the next frame.
    public const int MessagesPerService = 512;
}
