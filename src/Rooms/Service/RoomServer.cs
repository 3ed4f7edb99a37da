using System.Net;
using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>The room service. It listens on all IPv4 and IPv6 addresses from construction until Dispose, on a thread of its own.</summary>
public sealed class RoomServer : IDisposable
{
    private readonly ServerSettings settings;
    private readonly Reception reception;
    private readonly Transport transport;
    private readonly Thread thread;
    private volatile bool isStopping;

    /// <summary>Throws PortTakenException.</summary>
    public RoomServer(ServerSettings settings)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(settings.Port);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(settings.Port, IPEndPoint.MaxPort);
        var key = HostKey.Draw();
        this.settings = settings;
        reception = new Reception(settings, key, Switches);
        transport = reception.Transport;
        if (!transport.Manager.StartInManualMode(settings.Port))
            throw new PortTakenException(settings.Port);

        Port = transport.Manager.LocalPort;
        HostSettings = new ClientSettings
        {
            Host = IPAddress.Loopback.ToString(),
            Port = Port,
            AppVersion = settings.AppVersion,
            Fingerprint = settings.Fingerprint,
            Timeout = settings.Timeout,
            HostKey = key,
        };
        thread = new Thread(Run) { Name = "Room service", IsBackground = true };
        thread.Start();
    }

    public int Port { get; }

    /// <summary>In a room or not, the host's own included.</summary>
    public int ConnectedClients => transport.Manager.ConnectedPeersCount;

    /// <summary>The settings for this process's own client, the only one that may create a room.</summary>
    public ClientSettings HostSettings { get; }

    public ServerSwitches Switches { get; } = new();

    /// <summary>Says goodbye to every client and frees the port. That takes one round trip, and a second at most.</summary>
    public void Dispose()
    {
        isStopping = true;
        thread.Join();
        transport.Manager.Stop(sendDisconnectMessages: !Switches.HasVanished);
    }

    private void Run()
    {
        Log.Sink = settings.Log;
        while (!isStopping && !Switches.HasVanished)
            Turn();
        if (Switches.HasVanished)
            return;

        reception.Close();
        var deadline = transport.Uptime + Transport.Grace;
        while (!reception.IsEmpty && transport.Uptime < deadline)
            Turn();
    }

    private void Turn()
    {
        transport.Receive();
        reception.Update();
        transport.Flush();
        Thread.Sleep(Transport.Pause);
    }
}
