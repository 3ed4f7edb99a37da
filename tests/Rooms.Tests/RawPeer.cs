using System.Net;
using LiteNetLib;

namespace Cairnfall.Rooms.Tests;

/// <summary>A client that speaks the transport correctly and sends whatever bytes the test gives it. It acts only in Turn.</summary>
internal sealed class RawPeer : ILiteNetEventListener, IDisposable
{
    private readonly Transport transport;
    private readonly LiteNetPeer server;
    private readonly Queue<(byte[] Message, DeliveryMethod Method)> unsent = [];

    public RawPeer(int port, byte[] hello)
    {
        transport = new Transport(this, Venue.Patience);
        transport.Manager.IPv6Enabled = false;
        transport.Manager.MaxConnectAttempts = int.MaxValue;
        transport.Manager.StartInManualMode(0);
        server = transport.Manager.Connect(new IPEndPoint(IPAddress.Loopback, port), hello);
    }

    public List<byte[]> Received { get; } = [];
    public Goodbye? Goodbye { get; private set; }
    public bool HasEnded { get; private set; }

    public static byte[] HelloOf(string name, HostKey? key = null)
        => [.. new Hello(Hello.CurrentProtocol, "1.0", "abc", name, key).Write(new WireWriter()).Written];

    public static WireWriter Message(MessageKind kind) => new WireWriter().Begin(kind);

    public void Send(WireWriter message) => Send([.. message.Written]);

    public void Send(byte[] message, DeliveryMethod method = DeliveryMethod.ReliableOrdered) => unsent.Enqueue((message, method));

    public RawPeer Turn()
    {
        transport.Receive();
        while (server.ConnectionState == ConnectionState.Connected && unsent.TryDequeue(out var next))
            server.Send(next.Message, next.Method);
        transport.Flush();
        return this;
    }

    public void Dispose() => transport.Dispose();

    public void OnConnectionRequest(LiteConnectionRequest request) => request.RejectForce();

    public void OnPeerConnected(LiteNetPeer peer) { }

    public void OnNetworkReceive(LiteNetPeer peer, NetPacketReader reader, DeliveryMethod method)
    {
        Received.Add(reader.GetRemainingBytes());
        Goodbye ??= Goodbye.FromMessage(Received[^1]);
    }

    public void OnPeerDisconnected(LiteNetPeer peer, DisconnectInfo info)
    {
        HasEnded = true;
        if (!info.AdditionalData.IsNull)
            Goodbye ??= Goodbye.FromMessage(info.AdditionalData.GetRemainingBytesSpan());
    }
}
