namespace Cairnfall.Rooms;

/// A client's line to the plugin of its current room.
public interface IPluginLink
{
    /// False outside a room: before joining, after leaving, and once the connection is lost.
    bool IsInRoom { get; }

    string? RoomName { get; }

    /// The smoothed time that a packet takes to the server and back.
    TimeSpan RoundTrip { get; }

    /// Raised only inside the client's Service call. The bytes are unchecked outside input, and valid only during the call.
    event Action<ReadOnlySpan<byte>>? MessageReceived;

    void Send(ReadOnlySpan<byte> message, Delivery delivery);
}
