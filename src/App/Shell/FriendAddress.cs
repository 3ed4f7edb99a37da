namespace Cairnfall.App.Shell;

/// <summary>The machine and port on which a friend hosts a match.</summary>
public sealed record FriendAddress(string Host, int Port)
{
    public const int DefaultPort = 27431;

    /// <summary>Reads a name or IP address, with or without a port: "den", "10.0.0.2:4000", "::1", "[::1]:4000". Otherwise null.</summary>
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
