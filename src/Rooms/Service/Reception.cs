/*
 * Turns the transport's events into the life of a connection. OnConnectionRequest checks the hello
 * and puts a new Connection into the peer's Tag, where later events find it; OnNetworkReceive
 * passes on its messages, and OnPeerDisconnected marks it as cut. Update must run regularly: it
 * drives the lobby, closes idle clients and forgets cut ones. Nothing here takes a lock, so the
 * events and Update belong on one thread.
 */
using LiteNetLib;

namespace Cairnfall.Rooms;

/// <summary>The service's side of the transport: it admits or refuses connections, and passes their messages on to Requests.</summary>
internal sealed class Reception : ILiteNetEventListener
{
    private static readonly Goodbye Closing = new(DisconnectCause.ClosedByServer, "The host has closed the server.");

    private readonly ServerSettings settings;
    private readonly HostKey key;
    private readonly ServerSwitches switches;
    private readonly Lobby lobby;
    private readonly List<Connection> connections = [];
    private readonly long startedAt;
    private bool isClosed;

    public Reception(ServerSettings settings, HostKey key, ServerSwitches switches)
    {
        this.settings = settings;
        this.key = key;
        this.switches = switches;
        lobby = new Lobby(settings.Plugins, switches);
        startedAt = settings.Clock.GetTimestamp();
        Transport = new Transport(this, settings.Timeout);
    }

    public Transport Transport { get; }
    public bool IsEmpty => connections.Count == 0;

    /// <summary>
    /// Allowances, idle time and kept seats run on this clock, but the cut after a goodbye runs on
    /// Transport.Uptime, which leaves out stalls.
    /// </summary>
    private TimeSpan Now => settings.Clock.GetElapsedTime(startedAt);

    public void Update()
    {
        var now = Now;
        switches.Apply(connections);
        lobby.Update(now);
        foreach (var connection in connections)
        {
            // OpenedAt never moves, so failed attempts to join do not extend the time.
            if (connection.IsOpen && connection.Room is null && now - connection.OpenedAt > settings.IdleTime)
                connection.Close(new Goodbye(DisconnectCause.Idle, "No room was joined in time."));
            connection.CutWhenOverdue(Transport.Uptime);
        }
        connections.RemoveAll(connection => connection.IsCut);
    }

    /// <summary>
    /// Refuses newcomers from now on. Update must still be called until IsEmpty, because it cuts
    /// the clients that do not react and removes those that are cut.
    /// </summary>
    public void Close()
    {
        isClosed = true;
        foreach (var connection in connections)
            connection.Close(Closing);
    }

    public void OnConnectionRequest(LiteConnectionRequest request)
    {
        var wire = new WireReader(request.Data.GetRemainingBytesSpan());
        var hello = Hello.Read(ref wire);
        if (RefusalOf(hello, wire.IsComplete) is { } refusal)
        {
            // A forced refusal keeps no state. If it is lost, the client's next attempt earns another.
            request.RejectForce(refusal.ToMessage());
            return;
        }

        var peer = request.Accept();
        // RefusalOf has already matched any host key, so its presence alone makes this client the
        // host.
        var connection = new Connection(peer, hello.PlayerName, isHost: hello.HostKey is not null, Now);
        peer.Tag = connection;
        connections.Add(connection);
        connection.Send(new WireWriter().Begin(MessageKind.Welcome).Label(settings.Region, Limits.Name));
    }

    /// <summary>Called from inside Accept, before the peer has its Connection.</summary>
    public void OnPeerConnected(LiteNetPeer peer) { }

    public void OnPeerDisconnected(LiteNetPeer peer, DisconnectInfo info) => (peer.Tag as Connection)?.OnCut(info.Reason);

    public void OnNetworkReceive(LiteNetPeer peer, NetPacketReader reader, DeliveryMethod method)
    {
        if (peer.Tag is not Connection sender)
            return;
        var message = reader.GetRemainingBytesSpan();
        // This comes before the test of IsOpen, so that a client's goodbye is also heard when the
        // service has closed the connection first.
        if (Goodbye.FromMessage(message) is not null)
            sender.OnLeaving();
        if (!sender.IsOpen)
            return;

        var now = Now;
        // The allowance is charged before the message is examined, so malformed ones count as
        // well. After the first refusal the connection is closed, and later messages stop at the
        // test above.
        if (!sender.Allowance.TrySpend(message.Length, now))
            sender.Close(new Goodbye(DisconnectCause.Flooding, "Too many messages were sent."));
        else if (!Messages.IsWellFramed(message, method) || !Requests.Handle(sender, message, lobby, now))
            sender.Close(Goodbye.Unreadable);
    }

    private Goodbye? RefusalOf(Hello hello, bool isReadable)
    {
        if (isClosed)
            return Closing;
        // The protocol is compared before readability, so that a hello which another protocol lays
        // out differently is answered with OtherVersion, not as unreadable.
        if (hello.Protocol != Hello.CurrentProtocol)
            return new(DisconnectCause.OtherVersion, $"The host speaks protocol {Hello.CurrentProtocol}.");
        if (!isReadable)
            return Goodbye.Unreadable;
        if (hello.AppVersion != settings.AppVersion)
            return new(DisconnectCause.OtherVersion, $"The host has version {settings.AppVersion}.");
        if (hello.Fingerprint != settings.Fingerprint)
            return new(DisconnectCause.OtherContent, "The host has other content.");
        // A shown host key is decided before the limits below, so the host gets in even when the
        // server is full.
        if (hello.HostKey is { } shown)
            return key.Matches(shown) ? null : new(DisconnectCause.AuthenticationRefused, "The host key is not this server's.");
        var isFull = connections.Count >= Limits.Connections || Transport.RememberedConnections >= Limits.RememberedConnections;
        return isFull ? new(DisconnectCause.ServerFull, "The server takes no more connections.") : null;
    }
}
