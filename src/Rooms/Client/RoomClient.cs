using System.Net;

namespace Cairnfall.Rooms;

/// <summary>
/// A client of the room service, for one thread. A request gives true if it was accepted, and is then answered by a callback.
/// All callbacks come from inside Service. After a disconnect the client can connect again.
/// </summary>
public sealed partial class RoomClient : IPluginLink, IDisposable
{
    private enum State { Disconnected, Connecting, InLobby, Asking, InRoom }

    private static readonly TimeSpan LongestDispose = TimeSpan.FromMilliseconds(50);

    private readonly Listeners listeners = new();
    private readonly WireWriter wire = new();
    private State state;
    private Line? line, endedLine;
    private ClientSettings? settings;
    private string playerName = "";
    private string? lastRoomName;
    private RoomRequest asked;

    public RoomClient() => Switches = new ClientSwitches(this);

    public event Action<ReadOnlySpan<byte>>? MessageReceived;

    /// <summary>True from OnConnected until the connection ends.</summary>
    public bool IsConnected => state > State.Connecting;

    public Room? Room { get; private set; }
    public bool IsInRoom => Room is not null;
    public string? RoomName => Room?.Name;
    public RoomPlayer? LocalPlayer => Room?.LocalPlayer;
    public bool IsMaster => LocalPlayer is { IsMaster: true };

    /// <summary>The version that the last accepted Connect was called with.</summary>
    public string? AppVersion => settings?.AppVersion;

    /// <summary>As the server names it; null without a connection.</summary>
    public string? Region { get; private set; }

    // Why the last connection ended; null from an accepted Connect until then. The reason may be the server's text.
    public DisconnectCause? DisconnectCause { get; private set; }
    public string? DisconnectReason { get; private set; }

    /// <summary>True if the client has been in a room at the server that it last connected to.</summary>
    public bool CanRejoin => lastRoomName is not null;

    /// <summary>Zero until the first ping is answered, half a second after connecting.</summary>
    public TimeSpan RoundTrip => line?.RoundTrip ?? TimeSpan.Zero;

    public ClientSwitches Switches { get; }

    public void AddListener(IRoomListener target) => listeners.Add(target);

    public void RemoveListener(IRoomListener target) => listeners.Remove(target);

    /// <summary>Answered by OnConnected and OnEnteredLobby, or OnDisconnected. Drops the old connection's pending OnDisconnected.</summary>
    public bool Connect(ClientSettings settings, string playerName)
    {
        if (Switches.Refused.Contains(RoomRequest.Connect) || !Open(settings, playerName))
            return false;
        asked = RoomRequest.Connect;
        lastRoomName = null;
        return true;
    }

    /// <summary>Connects as before and joins the last room. Answered by OnConnected and then like JoinRoom, or by OnDisconnected.</summary>
    public bool Rejoin()
    {
        if (Switches.Refused.Contains(RoomRequest.Rejoin) || !CanRejoin || !Open(settings!, playerName))
            return false;
        asked = RoomRequest.Rejoin;
        return true;
    }

    /// <summary>Answered by OnCreatedRoom and OnJoinedRoom, or OnCreateFailed.</summary>
    public bool CreateRoom(string name, RoomOptions options, PropertyTable properties)
        => Labels.IsName(name) && options.IsValid && properties.Fits(Limits.RoomPropertyBytes)
            && Ask(RoomRequest.Create, properties.Write(options.Write(wire.Begin(MessageKind.Create).Text(name))));

    /// <summary>Answered by OnJoinedRoom or OnJoinFailed.</summary>
    public bool JoinRoom(string name) => Labels.IsName(name) && Ask(RoomRequest.Join, wire.Begin(MessageKind.Join).Text(name));

    /// <summary>Answered by OnJoinedRoom or OnJoinRandomFailed.</summary>
    public bool JoinRandomRoom(RoomFilter filter)
        => filter.IsValid && Ask(RoomRequest.JoinRandom, filter.Write(wire.Begin(MessageKind.JoinRandom)));

    /// <summary>Does nothing outside a room.</summary>
    public void Send(ReadOnlySpan<byte> message, Delivery delivery)
    {
        if (IsInRoom)
            line!.Send(wire.Plugin(message, delivery));
    }

    /// <summary>Leaves the room for good and returns at once; sent messages still arrive. Service then reports ClosedByClient.</summary>
    public void Disconnect() => End(new Goodbye(Rooms.DisconnectCause.ClosedByClient, "The client has disconnected."));

    /// <summary>Disconnects, and waits the few milliseconds that the goodbye needs to leave a program that is about to end.</summary>
    public void Dispose()
    {
        Disconnect();
        endedLine?.AwaitEnd(LongestDispose);
    }

    private bool Open(ClientSettings target, string name)
    {
        var hello = new Hello(Hello.CurrentProtocol, target.AppVersion, target.Fingerprint, name, target.HostKey);
        if (state != State.Disconnected || !hello.IsValid || target.Host == "" || target.Port is < 1 or > IPEndPoint.MaxPort)
            return false;
        settings = target;
        playerName = name;
        line = new Line(target, hello);
        state = State.Connecting;
        owesLeftRoom = owesDisconnected = false;
        DisconnectCause = null;
        DisconnectReason = null;
        return true;
    }

    private bool Ask(RoomRequest request, WireWriter message)
    {
        if (state != State.InLobby || Switches.Refused.Contains(request) || !line!.Send(message))
            return false;
        state = State.Asking;
        asked = request;
        return true;
    }

    internal void End(Goodbye why, bool tellsServer = true)
    {
        if (line is null)
            return;
        if (tellsServer)
            line.Close(why);
        else
            line.Silence();
        endedLine = line;
        line = null;
        state = State.Disconnected;
        owesLeftRoom = IsInRoom;
        owesDisconnected = true;
        Room = null;
        Region = null;
        DisconnectCause = why.Cause;
        DisconnectReason = why.Reason;
    }
}
