using Cairnfall.Engine;

namespace Cairnfall.Rooms;

public sealed record ServerSettings
{
    /// <summary>0 takes any free port.</summary>
    public int Port { get; init; }

    // A client with other values is refused. The fingerprint is opaque: whatever must be equal on both machines.
    public string AppVersion { get; init; } = "";
    public string Fingerprint { get; init; } = "";

    /// <summary>What clients are told about where the server stands.</summary>
    public string Region { get; init; } = "private";

    /// <summary>Plugin factories by the name that RoomOptions.Plugin gives. They are called on the server's thread.</summary>
    public Dictionary<string, Func<IPluginRoom, IRoomPlugin>> Plugins { get; init; } = [];

    /// <summary>Silence after which a connection is lost, in real time.</summary>
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>How long a client may stay connected outside a room.</summary>
    public TimeSpan IdleTime { get; init; } = TimeSpan.FromSeconds(20);

    /// <summary>The clock of plugins, times to live, idling and flooding.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Called on the server's thread.</summary>
    public LogSink? Log { get; init; }
}
