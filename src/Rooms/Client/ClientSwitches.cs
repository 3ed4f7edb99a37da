namespace Cairnfall.Rooms;

/// Faults that a test can ask of a RoomClient.
public sealed class ClientSwitches
{
    private readonly RoomClient client;
    private Exception? error;

    internal ClientSwitches(RoomClient client) => this.client = client;

    /// Requests that the client does not accept: their methods give false.
    public HashSet<RoomRequest> Refused { get; } = [];

    /// Ends the connection without a word to the server, as a killed program does. The next Service reports the cause.
    public void Disconnect(DisconnectCause cause) => client.End(new Goodbye(cause, "Disconnected by a test switch."), tellsServer: false);

    /// The next Service throws the error, once.
    public void ThrowInService(Exception error) => this.error = error;

    internal void OnService()
    {
        if (Interlocked.Exchange(ref error, null) is { } due)
            throw due;
    }
}
