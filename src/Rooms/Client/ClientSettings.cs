namespace Cairnfall.Rooms;

/// Where a RoomClient connects, and as what. The host's own client takes RoomServer.HostSettings.
public sealed record ClientSettings
{
    /// A host name, an IPv4 address, or an IPv6 address with or without brackets.
    public required string Host { get; init; }

    public required int Port { get; init; }

    // Both must equal the server's.
    public string AppVersion { get; init; } = "";
    public string Fingerprint { get; init; } = "";

    /// Null for a guest.
    public HostKey? HostKey { get; init; }

    /// How long the address may stay silent before it counts as Unreachable.
    public TimeSpan ConnectTime { get; init; } = TimeSpan.FromSeconds(2.5);

    /// Silence after which a connection is lost.
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(10);

    /// Fit for a log: it tells only whether there is a host key.
    public override string ToString() => $"{Host} port {Port}, version {AppVersion}, as {(HostKey is null ? "guest" : "host")}";
}
