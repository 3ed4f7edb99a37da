namespace Cairnfall.Rooms;

/// <summary>The first byte of every message between client and service. Raise Hello.CurrentProtocol when a message changes.</summary>
internal enum MessageKind : byte
{
    // Both ways.
    Plugin, PluginUnreliable, Goodbye, RoomProperties, PlayerProperties, Access,

    // From the client.
    Create, Join, JoinRandom, Drop,

    // From the service.
    Welcome, Joined, Failed, PlayerEntered, PlayerLeft, MasterSwitched,
}
