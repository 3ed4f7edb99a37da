namespace Cairnfall.Rooms;

/// <summary>Faults that a test can ask of a RoomClient.</summary>
public sealed class ClientSwitches
{
    private readonly RoomClient client;
    private Exception? error;

    internal ClientSwitches(RoomClient client) => this.client = client;

    /// <summary>Requests that the client does not accept: their methods give false.</summary>
    public HashSet<RoomRequest> Refused { get; } = [];

    /// <summary>Ends the connection without a word to the server, as a killed program does. The next Service reports the cause.</summary>
    public void Disconnect(DisconnectCause cause) => client.End(new Goodbye(cause, "Disconnected by a test switch."), tellsServer: false);

    /// <summary>The next Service throws the error, once.</summary>
    public void ThrowInService(Exception error) => this.error = error;

    internal void OnService()
    {
        if (Interlocked.Exchange(ref error, null) is { } due)
            throw due;
    }
}
