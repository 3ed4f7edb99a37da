namespace Cairnfall.Rooms;

/// <summary>Where a RoomClient connects, and as what. The host's own client takes RoomServer.HostSettings.</summary>
public sealed record ClientSettings
{
    /// <summary>A host name, an IPv4 address, or an IPv6 address with or without brackets.</summary>
    public required string Host { get; init; }

    public required int Port { get; init; }

    // Both must equal the server's.
    public string AppVersion { get; init; } = "";
    public string Fingerprint { get; init; } = "";

    /// <summary>Null for a guest.</summary>
    public HostKey? HostKey { get; init; }

    /// <summary>How long the address may stay silent before it counts as Unreachable.</summary>
    public TimeSpan ConnectTime { get; init; } = TimeSpan.FromSeconds(2.5);

    /// <summary>Silence after which a connection is lost.</summary>
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>Fit for a log: it tells only whether there is a host key.</summary>
    public override string ToString() => $"{Host} port {Port}, version {AppVersion}, as {(HostKey is null ? "guest" : "host")}";
}
