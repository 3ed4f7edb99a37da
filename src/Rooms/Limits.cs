namespace Cairnfall.Rooms;

/// <summary>The largest sizes and counts that service and client accept from each other.</summary>
public static class Limits
{
    /// <summary>Bytes of a plugin's message.</summary>
    public const int UnreliableMessage = 400, ReliableMessage = 64 * 1024;

    /// <summary>UTF-8 bytes of a name (player, room, lobby, plugin, property key, version, fingerprint) and of a reason.</summary>
    public const int Name = 128, Reason = 240;

    /// <summary>Entries of a property table or conditions of a filter; bytes of all properties of a room and of a player.</summary>
    public const int Properties = 32, RoomPropertyBytes = 48 * 1024, PlayerPropertyBytes = 2 * 1024;

    /// <summary>Players of a room; connections of a server. The host's own client gets in beyond that number.</summary>
    public const int Players = 2, Connections = 8;

    /// <summary>The transport remembers an ended connection for one time-out. With this many in its memory, no guest is admitted.</summary>
    public const int RememberedConnections = 256;

    /// <summary>What one client may send in the long run, and how many seconds' worth of it at once. More is flooding.</summary>
    public const int MessagesPerSecond = 500, BytesPerSecond = 64 * 1024, BurstSeconds = 10;

    /// <summary>Reliable packets (up to 1 KB each) that may wait for a slow peer; bytes that may wait for a busy main thread.</summary>
    public const int WaitingPackets = 4096, WaitingBytes = 4 * 1024 * 1024;

    /// <summary>Messages that one call of RoomClient.Service handles; the rest waits for the next frame.</summary>
    public const int MessagesPerService = 512;
}
