using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// What a RoomServer is started with.
public sealed record ServerSettings
{
    /// 0 takes any free port.
    public int Port { get; init; }

    // A client with other values is refused. The fingerprint is opaque: whatever must be equal on both machines.
    public string AppVersion { get; init; } = "";
    public string Fingerprint { get; init; } = "";

    /// What clients are told about where the server stands.
    public string Region { get; init; } = "private";

    /// Plugin factories by the name that RoomOptions.Plugin gives. They are called on the server's thread.
    public Dictionary<string, Func<IPluginRoom, IRoomPlugin>> Plugins { get; init; } = [];

    /// Silence after which a connection is lost, in real time.
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(10);

    /// How long a client may stay connected outside a room.
    public TimeSpan IdleTime { get; init; } = TimeSpan.FromSeconds(20);

    /// The clock of plugins, times to live, idling and flooding.
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// Called on the server's thread.
    public LogSink? Log { get; init; }
}
