namespace Cairnfall.Rooms;

/// <summary>What a plugin can do in its room.</summary>
public interface IPluginRoom
{
    int MaxPlayers { get; }

    void Send(int player, ReadOnlySpan<byte> message, Delivery delivery);

    /// <summary>Disconnects the player for good and tells his client the reason. OnLeft follows after the plugin's current call.</summary>
    void Drop(int player, string reason);
}
