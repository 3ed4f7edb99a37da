using System.Net;
using System.Net.Sockets;
using LiteNetLib;

namespace Cairnfall.Rooms;

/// <summary>
/// One connection of a client, from resolving the host's name to the goodbye. It runs on a thread of its own, so it stays up
/// while the main thread loads, and no frame waits for the network. The two threads meet only in two queues and a few flags.
/// </summary>
internal sealed class Line : ILiteNetEventListener
{
    private const int AttemptMilliseconds = 250;

    private static readonly Goodbye Overrun = new(DisconnectCause.Overrun, "Too many messages were waiting.");

    private readonly ClientSettings settings;
    private readonly Hello hello;
    private readonly MessageQueue outbox = new();
    private readonly Thread thread;
    private volatile Goodbye? end;
    private volatile bool isClosed, isSilenced;
    private volatile int roundTrip;

    // For the line's thread only.
    private LiteNetPeer? server;
    private int attempts;
    private float? smoothedRoundTrip;

    public Line(ClientSettings settings, Hello hello)
    {
        this.settings = settings;
        this.hello = hello;
        thread = new Thread(Run) { Name = "Room client", IsBackground = true };
        thread.Start();
    }

    public MessageQueue Inbox { get; } = new();

    /// <summary>Why the line has ended; set after the last message was put into the inbox.</summary>
    public Goodbye? End => end;

    public bool IsClosed => isClosed;
    public TimeSpan RoundTrip => TimeSpan.FromMilliseconds(roundTrip);

    public bool Send(WireWriter message)
    {
        if (isClosed || !Messages.IsWellFramed(message.Written, Messages.MethodOf(message.Written)))
            return false;
        if (outbox.TryPut(message.Written))
            return true;
        Finish(Overrun);
        return false;
    }

    /// <summary>Returns at once; what was sent so far still arrives, and then the goodbye.</summary>
    public void Close(Goodbye why)
    {
        outbox.TryPut(why.ToMessage());
        isClosed = true;
    }

    /// <summary>Ends without a word to the server, which then sees a lost connection.</summary>
    public void Silence() => isSilenced = isClosed = true;

    public void AwaitEnd(TimeSpan most) => thread.Join(most);

    private void Run()
    {
        try
        {
            var addresses = Resolve(settings.Host);
            if (addresses.Length == 0)
                Finish(new Goodbye(DisconnectCause.UnknownHost, $"The name {settings.Host} is unknown."));
            else if (!isClosed)
                Converse(addresses);
        }
        catch (SocketException error)
        {
            Finish(new Goodbye(DisconnectCause.Unreachable, $"No socket could be opened: {error.Message}"));
        }
    }

    private void Converse(IPAddress[] addresses)
    {
        using var transport = new Transport(this, settings.Timeout);
        transport.Manager.IPv6Enabled = Array.Exists(addresses, address => address.AddressFamily == AddressFamily.InterNetworkV6);
        transport.Manager.ReconnectDelay = AttemptMilliseconds;
        transport.Manager.MaxConnectAttempts = (int)(settings.ConnectTime.TotalMilliseconds / AttemptMilliseconds);
        if (!transport.Manager.StartInManualMode(0))
            throw new SocketException((int)SocketError.AddressNotAvailable);

        attempts = addresses.Length;
        foreach (var address in addresses)
            transport.Manager.Connect(new IPEndPoint(address, settings.Port), hello.Write(new WireWriter()).Written);
        while (end is null && !isClosed)
            Turn(transport);

        // The server answers a goodbye by disconnecting.
        var deadline = transport.Uptime + Transport.Grace;
        while (end is null && server is not null && !isSilenced && transport.Uptime < deadline)
            Turn(transport);
        transport.Manager.Stop(sendDisconnectMessages: !isSilenced);
    }

    /// <summary>One address of each family. Both are tried at once, and the first to answer is kept.</summary>
    private static IPAddress[] Resolve(string host)
    {
        try
        {
            return [.. Dns.GetHostAddresses(host)
                .Select(address => address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address)
                .Where(address => address.AddressFamily == AddressFamily.InterNetwork || Socket.OSSupportsIPv6)
                .DistinctBy(address => address.AddressFamily)];
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            return [];
        }
    }

    private void Turn(Transport transport)
    {
        transport.Receive();
        if (server is not null)
        {
            outbox.Fetch();
            while (outbox.TryTake(out var message))
            {
                if (!Transport.TrySend(server, message))
                    Finish(Overrun);
            }
            roundTrip = (int)(smoothedRoundTrip ?? server.RoundTripTime);
        }
        transport.Flush();
        Thread.Sleep(Transport.Pause);
    }

    private void Finish(Goodbye why) => Interlocked.CompareExchange(ref end, why, null);

    void ILiteNetEventListener.OnConnectionRequest(LiteConnectionRequest request) => request.RejectForce();

    void ILiteNetEventListener.OnPeerConnected(LiteNetPeer peer)
    {
        if (server is null)
            server = peer;
        else
            peer.Disconnect();
    }

    void ILiteNetEventListener.OnNetworkReceive(LiteNetPeer peer, NetPacketReader reader, DeliveryMethod method)
    {
        if (!ReferenceEquals(peer, server) || end is not null || isClosed)
            return;
        var message = reader.GetRemainingBytesSpan();
        if (!Messages.IsWellFramed(message, method))
            Finish(Goodbye.Unreadable);
        else if (Goodbye.FromMessage(message) is { } goodbye)
            Finish(FromServer(goodbye));
        else if (!Inbox.TryPut(message))
            Finish(Overrun);
    }

    // The library's own average counts a lost ping as a very long one; this one takes answered pings only.
    void ILiteNetEventListener.OnNetworkLatencyUpdate(LiteNetPeer peer, int oneWay)
        => smoothedRoundTrip = float.Lerp(smoothedRoundTrip ?? 2 * oneWay, 2 * oneWay, 0.25f);

    void ILiteNetEventListener.OnPeerDisconnected(LiteNetPeer peer, DisconnectInfo info)
    {
        if (server is not null && !ReferenceEquals(peer, server))
            return;
        if (info.Reason == DisconnectReason.ConnectionFailed && --attempts > 0)
            return;
        var told = info.AdditionalData.IsNull ? null : Goodbye.FromMessage(info.AdditionalData.GetRemainingBytesSpan());
        Finish(told is not null ? FromServer(told) : info.Reason switch
        {
            DisconnectReason.ConnectionFailed
                => new(DisconnectCause.Unreachable, $"Nobody answers at {settings.Host}, port {settings.Port}."),
            DisconnectReason.Timeout => new(DisconnectCause.ServerTimeout, "The server does not answer any more."),
            DisconnectReason.InvalidProtocol => new(DisconnectCause.OtherVersion, "The server speaks another protocol."),
            DisconnectReason.DisconnectPeerCalled => Goodbye.Unreadable,

            // A server that closes on purpose says goodbye; one that had given this client up does not know it any more.
            _ => new(DisconnectCause.ServerTimeout, "The server has lost the connection."),
        });
    }

    /// <summary>ClosedByClient is no error to the application, so a server must not be able to claim it.</summary>
    private static Goodbye FromServer(Goodbye goodbye)
        => goodbye.Cause == DisconnectCause.ClosedByClient ? goodbye with { Cause = DisconnectCause.ClosedByServer } : goodbye;
}
