using Cairnfall.App.Shell;
using Cairnfall.Rooms;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>The room service that a hosting program runs, from its start until it leaves the shared match.</summary>
public sealed class RoomHost : IDisposable
{
    private readonly Place place = PerShow<Place>.Current;

    private RoomHost(int port) => Server = new RoomServer(new ServerSettings
    {
        Port = port,
        AppVersion = AppVersion,
        Fingerprint = SimulationAssets.Fingerprint,
        Plugins = { [MatchServer.Name] = static room => new MatchServer(room) },
        Log = new MatchRun.MatchLog(),
    });

    /// <summary>Compared by host and guest. It includes a hash of the simulation's code, since unequal simulations would diverge.</summary>
    public static string AppVersion => $"{Show.Device.Version}-{MatchCode.Hash}";

    /// <summary>Null while this program does not listen.</summary>
    public static RoomHost? Current => PerShow<Place>.Current.Host;

    public RoomServer Server { get; }
    public int Port => Server.Port;

    /// <summary>Starts to listen if the options ask for it; null if they do not. Throws a PortTakenException.</summary>
    public static RoomHost? Open(StartOptions options)
    {
        if (options.HostPort is not { } port || Current is not null)
            return Current;
        var host = new RoomHost(port);
        var suffix = host.Port == FriendAddress.DefaultPort ? "" : $":{host.Port}";
        Terminal.Say($"Listening on UDP port {host.Port}. Your friend joins with: ./play --join YOUR-ADDRESS{suffix}");
        return host.place.Host = host;
    }

    public void Dispose()
    {
        if (place.Host != this)
            return;
        place.Host = null;
        Server.Dispose();
    }

    private sealed class Place
    {
        public RoomHost? Host { get; set; }
    }
}
