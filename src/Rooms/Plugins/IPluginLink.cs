namespace Cairnfall.Rooms;

/// <summary>A client's line to the plugin of its current room.</summary>
public interface IPluginLink
{
    /// <summary>False outside a room: before joining, after leaving, and once the connection is lost.</summary>
    bool IsInRoom { get; }

    string? RoomName { get; }

    /// <summary>The smoothed time that a packet takes to the server and back.</summary>
    TimeSpan RoundTrip { get; }

    /// <summary>Raised only inside the client's Service. The bytes are unchecked outside input, and valid only during the call.</summary>
    event Action<ReadOnlySpan<byte>>? MessageReceived;

    void Send(ReadOnlySpan<byte> message, Delivery delivery);
}
