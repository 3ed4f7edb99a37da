namespace Cairnfall.Rooms;

/// <summary>The server cannot listen: another program has the port, or this user may not open it.</summary>
public sealed class PortTakenException(int port) : IOException($"Port {port} is taken, or may not be used.")
{
    public int Port { get; } = port;
}
