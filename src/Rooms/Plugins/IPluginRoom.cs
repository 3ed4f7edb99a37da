namespace Cairnfall.Rooms;

/// What a plugin can do in its room.
public interface IPluginRoom
{
    int MaxPlayers { get; }

    void Send(int player, ReadOnlySpan<byte> message, Delivery delivery);

    /// Disconnects the player for good; his client is told the reason. OnLeft follows after the current call into the plugin.
    void Drop(int player, string reason);
}
