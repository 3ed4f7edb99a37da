namespace Cairnfall.App.Shell;

/// The machine and port on which a friend hosts a match.
public sealed record FriendAddress(string Host, int Port)
{
    public const int DefaultPort = 27431;

    /// Reads a name or an IP address, with or without a port: "den", "192.168.1.20:4000", "::1", "[::1]:4000". Null for anything else.
    public static FriendAddress? Read(string text)
    {
        if (!text.StartsWith('[') && Uri.CheckHostName(text) == UriHostNameType.IPv6)
            return new FriendAddress(text, DefaultPort);
        if (text.StartsWith('-') || text.ContainsAny(['/', '\\', '@', '?', '#', ' '])
            || !Uri.TryCreate($"udp://{text}", UriKind.Absolute, out var uri) || uri is { Port: 0 } or { Host: "" })
            return null;
        return new FriendAddress(uri.DnsSafeHost, uri.Port < 0 ? DefaultPort : uri.Port);
    }

    public override string ToString() => Host.Contains(':') ? $"[{Host}]:{Port}" : $"{Host}:{Port}";
}
