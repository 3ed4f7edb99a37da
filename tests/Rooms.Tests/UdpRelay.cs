using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Cairnfall.Rooms.Tests;

/// <summary>
/// A bad network on the loopback address: clients connect to Port, and the relay passes their datagrams to the server's port and
/// back, late, out of order or not at all. It needs nothing but .NET, so that other projects can link this file.
/// </summary>
public sealed class UdpRelay : IDisposable
{
    /// <summary>IPv4 and UDP headers, which the byte counts include.</summary>
    public const int HeaderBytes = 28;

    private readonly Socket front = Open();
    private readonly IPEndPoint server;
    private readonly Dictionary<EndPoint, Socket> backs = [];
    private readonly PriorityQueue<Parcel, (TimeSpan Due, long Order)> underWay = new();
    private readonly byte[] buffer = new byte[ushort.MaxValue];
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private readonly Random luckToServer, luckToClients;
    private readonly Thread thread;
    private long bytesToServer, bytesToClients, parcels;
    private volatile bool isDisposed;

    public UdpRelay(int serverPort, int seed = 1)
    {
        server = new IPEndPoint(IPAddress.Loopback, serverPort);
        luckToServer = new Random(seed);
        luckToClients = new Random(~seed);
        Port = ((IPEndPoint)front.LocalEndPoint!).Port;
        thread = new Thread(Run) { Name = "UDP relay", IsBackground = true };
        thread.Start();
    }

    public int Port { get; }

    /// <summary>Each way, so half of the round trip. Like the other settings it can change while the relay runs.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>A datagram's delay differs from Delay by up to this much, up or down.</summary>
    public TimeSpan Jitter { get; set; }

    /// <summary>The share of datagrams lost each way; 1 is a pulled cable.</summary>
    public double Loss { get; set; }

    /// <summary>Turns a datagram into those sent in its place; the flag is true towards the server. Called on the relay's thread.</summary>
    public Func<byte[], bool, IEnumerable<byte[]>>? Tamper { get; set; }

    // As sent by all clients and by the server, lost datagrams included.
    public long BytesToServer => Interlocked.Read(ref bytesToServer);
    public long BytesToClients => Interlocked.Read(ref bytesToClients);

    public void Dispose()
    {
        isDisposed = true;
        thread.Join();
        foreach (var socket in backs.Values.Append(front))
            socket.Dispose();
    }

    private static Socket Open()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ReceiveBufferSize = 1 << 20 };
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    private void Run()
    {
        while (!isDisposed)
        {
            // Each client gets a socket of its own towards the server, which tells clients apart by their port.
            while (Receive(front) is var (datagram, client))
            {
                if (!backs.TryGetValue(client, out var back))
                    backs[client] = back = Open();
                Post(new Parcel(datagram, back, server), toServer: true);
            }
            foreach (var (client, back) in backs)
            {
                while (Receive(back) is var (datagram, _))
                    Post(new Parcel(datagram, front, client), toServer: false);
            }
            while (underWay.TryPeek(out var parcel, out var time) && time.Due <= clock.Elapsed)
                underWay.Dequeue().From.SendTo(parcel.Datagram, parcel.To);
            Thread.Sleep(1);
        }
    }

    private (byte[] Datagram, EndPoint Sender)? Receive(Socket socket)
    {
        if (!socket.Poll(0, SelectMode.SelectRead))
            return null;
        EndPoint sender = server;
        try
        {
            var length = socket.ReceiveFrom(buffer, ref sender);
            return (buffer[..length], sender);
        }
        catch (SocketException error) when (error.SocketErrorCode == SocketError.ConnectionReset)
        {
            // Windows reports here that an earlier datagram found its port closed.
            return null;
        }
    }

    private void Post(Parcel parcel, bool toServer)
    {
        var luck = toServer ? luckToServer : luckToClients;
        Interlocked.Add(ref toServer ? ref bytesToServer : ref bytesToClients, parcel.Datagram.Length + HeaderBytes);
        if (luck.NextDouble() < Loss)
            return;
        var due = clock.Elapsed + Delay + Jitter * (2 * luck.NextDouble() - 1);
        foreach (var datagram in Tamper?.Invoke(parcel.Datagram, toServer) ?? [parcel.Datagram])
            underWay.Enqueue(parcel with { Datagram = datagram }, (due, parcels++));
    }

    private readonly record struct Parcel(byte[] Datagram, Socket From, EndPoint To);
}
