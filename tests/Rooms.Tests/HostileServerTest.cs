using LiteNetLib;

namespace Cairnfall.Rooms.Tests;

/// <summary>The test is the server here: it plays a recording of a real one to real clients, with one message changed.</summary>
public sealed class HostileServerTest : ILiteNetEventListener, IDisposable
{
    private readonly Venue venue = new();
    private readonly Transport transport;
    private readonly Dictionary<string, byte[][]> scripts = [];
    private readonly byte[][] recording;

    public HostileServerTest()
    {
        transport = new Transport(this, Venue.Patience);
        transport.Manager.StartInManualMode(0);
        recording = Record();
    }

    public void Dispose()
    {
        transport.Dispose();
        venue.Dispose();
    }

    [Fact]
    public void The_recording_as_it_is_passes()
    {
        var guest = Play([recording]).Single();

        guest.Hears("connected", "lobby", "join failed NotFound", "joined", "room map=cave", "ann level=4", "master eve", "left ann");
        guest.Hears("entered ann", "left room", "disconnected Dropped");
    }

    [Fact]
    public void News_that_does_not_fit_the_room_ends_the_connection_by_name()
    {
        var joined = Array.FindIndex(recording, message => message[0] == (byte)MessageKind.Joined);
        WireWriter[] lies =
        [
            RawPeer.Message(MessageKind.PlayerEntered).Count(3).Text("a third").Bool(true).Count(0),
            RawPeer.Message(MessageKind.PlayerEntered).Count(1).Text("ann").Bool(true).Count(0),
            RawPeer.Message(MessageKind.PlayerLeft).Count(1).Bool(false),
            RawPeer.Message(MessageKind.PlayerLeft).Count(2).Bool(false),
            RawPeer.Message(MessageKind.MasterSwitched).Count(3),
            RawPeer.Message(MessageKind.PlayerProperties).Count(3).Count(0),
            new WireWriter().Raw(recording[0]),
            new WireWriter().Raw(recording[joined]),
        ];

        var guests = Play([.. lies.Select(lie => (byte[][])[.. recording[..(joined + 1)], [.. lie.Written], recording[^1]])]);

        foreach (var guest in guests)
            guest.Hears("connected", "lobby", "join failed NotFound", "joined", "left room", "disconnected Malformed");
    }

    [Fact]
    public void A_server_cannot_pass_its_goodbye_off_as_the_clients_own_wish()
    {
        var guest = Play([[new Goodbye(DisconnectCause.ClosedByClient, "").ToMessage()]]).Single();

        guest.Hears("disconnected ClosedByServer");
    }

    [Fact]
    public void A_thousand_mutated_messages_never_throw_or_leave_a_room_without_its_master()
    {
        const int Batches = 20, AtOnce = 50;
        var luck = new Random(2);
        var refused = 0;
        var before = GC.GetAllocatedBytesForCurrentThread();

        for (var batch = 0; batch < Batches; batch++)
        {
            var guests = Play([.. Enumerable.Range(0, AtOnce).Select(_ =>
            {
                byte[][] script = [.. recording, recording[^1]];
                var at = luck.Next(recording.Length);
                script[at] = luck.Mutate(script[at]);
                return script;
            })]);
            refused += guests.Count(guest => guest.Client.DisconnectCause == DisconnectCause.Malformed);
        }

        Assert.InRange(refused, Batches * AtOnce / 2, Batches * AtOnce - 50);

        // This thread is both the server and the clients' main thread.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / (Batches * AtOnce), 0, 64 * 1024);
    }

    /// <summary>What a real server sends to a guest, with every kind of message in it.</summary>
    private byte[][] Record()
    {
        var host = venue.Host(Venue.Options with { PlayerTimeToLive = RoomOptions.ForEver });
        using var guest = new RawPeer(venue.Server.Port, RawPeer.HelloOf("eve"));
        guest.Send(RawPeer.Message(MessageKind.Join).Text("nowhere"));
        guest.Send(RawPeer.Message(MessageKind.Join).Text(Venue.RoomName));
        guest.Send(RawPeer.Message(MessageKind.Plugin).Text("turn"));
        Await(MessageKind.Plugin);
        host.Hears("entered eve");
        host.Room.SetProperty("map", "cave");
        host.Room.SetPlayerProperties(new PropertyTable { ["level"] = 4 });
        host.Room.SetAccess(isOpen: false, isVisible: true);
        Await(MessageKind.Access);
        venue.Server.Switches.Drop("ann");
        venue.Until(host.Client.Rejoin);
        Await(MessageKind.PlayerEntered);
        venue.Server.Switches.Drop("eve");
        Await(MessageKind.Goodbye);
        return [.. guest.Received];

        void Await(MessageKind kind) => venue.Until(() => guest.Turn().Received.Exists(message => message[0] == (byte)kind));
    }

    /// <summary>Plays each script to a client of its own, until all of them are disconnected.</summary>
    private List<Visitor> Play(byte[][][] plays)
    {
        scripts.Clear();
        List<Visitor> guests = [];
        foreach (var script in plays)
        {
            var name = $"eve {guests.Count}";
            var guest = new Visitor(venue, name);
            scripts[name] = script;
            guest.Client.AddListener(new Joiner(guest.Client));
            guest.Client.Connect(venue.GuestSettings with { Port = transport.Manager.LocalPort }, name);
            guests.Add(guest);
        }
        venue.Until(() =>
        {
            transport.Receive();
            transport.Flush();
            guests.ForEach(guest => guest.Client.Service());
            return guests.TrueForAll(guest => guest.Client.DisconnectCause is not null);
        });
        return guests;
    }

    void ILiteNetEventListener.OnConnectionRequest(LiteConnectionRequest request)
    {
        var wire = new WireReader(request.Data.GetRemainingBytesSpan());
        var peer = request.Accept();
        foreach (var message in scripts[Hello.Read(ref wire).PlayerName])
            peer.Send(message, DeliveryMethod.ReliableOrdered);
    }

    void ILiteNetEventListener.OnPeerConnected(LiteNetPeer peer) { }
    void ILiteNetEventListener.OnPeerDisconnected(LiteNetPeer peer, DisconnectInfo info) { }

    void ILiteNetEventListener.OnNetworkReceive(LiteNetPeer peer, NetPacketReader reader, DeliveryMethod method)
    {
        if (Goodbye.FromMessage(reader.GetRemainingBytesSpan()) is not null)
            peer.Disconnect();
    }

    /// <summary>Asks as the recorded guest did, and checks the room whenever its members change.</summary>
    private sealed class Joiner(RoomClient client) : IRoomListener
    {
        public void OnEnteredLobby() => client.JoinRoom("nowhere");
        public void OnJoinFailed(RoomFailure code, string text) => client.JoinRoom(Venue.RoomName);
        public void OnJoinedRoom() => Check();
        public void OnPlayerEntered(RoomPlayer player) => Check();
        public void OnPlayerLeft(RoomPlayer player) => Check();
        public void OnMasterSwitched(RoomPlayer master) => Check();

        private void Check()
            => Assert.True(client.Room is { Master: not null, LocalPlayer.IsActive: true, PlayerCount: <= Limits.Players });
    }
}
