namespace Cairnfall.Rooms.Tests;

public sealed class LeavingTest : IDisposable
{
    private static readonly RoomOptions KeepsHalfAMinute = Venue.Options with { PlayerTimeToLive = 30_000 };

    private readonly Venue venue = new();

    public void Dispose() => venue.Dispose();

    [Fact]
    public void A_guest_who_disconnects_is_gone_for_good_after_his_last_words_and_his_number_is_not_used_again()
    {
        var (host, guest) = venue.Pair(KeepsHalfAMinute);
        var room = guest.Room;

        room.SetProperty("farewell", true);
        guest.Client.Disconnect();

        Assert.True(guest is { Heard: [], Client: { IsConnected: false, Room: null } });
        Assert.True(room.IsOffline && !room.SetProperty("too late", true));
        guest.Hears("left room", "disconnected ClosedByClient");
        host.Hears("room farewell=True", "left bob");
        Assert.Equal(1, host.Room.PlayerCount);

        Assert.True(guest.Client.Rejoin());
        guest.Hears("connected", "joined");
        guest.Sync();
        Assert.Equal(["entered 1", "entered 2", "left 2", "entered 3"], venue.Plugin.Heard);
    }

    [Fact]
    public void When_the_master_leaves_the_guest_takes_over_and_an_empty_room_ends_at_once()
    {
        var (host, guest) = venue.Pair(Venue.Options with { PlayerTimeToLive = RoomOptions.ForEver });
        Assert.False(guest.Room.SetAccess(isOpen: false, isVisible: false));

        venue.Server.Switches.Drop("ann");
        guest.Hears("master bob", "left ann");
        Assert.True(guest.Client.IsMaster && guest.Room.SetAccess(isOpen: false, isVisible: false));

        guest.Client.Disconnect();
        host.Hears("left room", "disconnected Dropped");
        venue.Until(() => venue.Plugin.Heard.Contains("left 2"));
        Assert.True(host.Client.Rejoin());
        host.Hears("connected", "join failed NotFound");
    }

    [Fact]
    public void A_dropped_player_keeps_his_place_for_his_time_to_live_and_no_longer()
    {
        var (host, guest) = venue.Pair(KeepsHalfAMinute);

        venue.Server.Switches.Drop("bob");
        host.Hears("left bob");
        Assert.True(host.Room.Players is [_, { Name: "bob", IsActive: false }]);
        venue.Pass(TimeSpan.FromSeconds(29.999));
        var third = venue.InLobby("cid");
        third.Client.JoinRoom(Venue.RoomName);
        third.Hears("join failed Full");
        Assert.DoesNotContain("left 2", venue.Plugin.Heard);

        venue.Pass(TimeSpan.FromSeconds(0.001));
        host.Hears("left bob");
        third.Client.JoinRoom(Venue.RoomName);
        host.Hears("entered cid");
        guest.Hears("left room", "disconnected Dropped");
        guest.Client.Rejoin();
        guest.Hears("connected", "join failed Full");
        Assert.Equal(["entered 1", "entered 2", "left 2", "entered 3"], venue.Plugin.Heard);
    }

    [Fact]
    public void A_place_kept_for_ever_waits_with_its_number_and_properties_even_in_a_closed_room()
    {
        var (host, guest) = venue.Pair(Venue.Options with { PlayerTimeToLive = RoomOptions.ForEver });
        host.Room.SetAccess(isOpen: false, isVisible: false);
        guest.Room.SetPlayerProperties(new PropertyTable { ["level"] = 9 });
        venue.Until(() => !guest.Room.IsOpen);
        guest.Hears("bob level=9");
        venue.Server.Switches.Drop("bob");
        guest.Hears("left room", "disconnected Dropped");
        venue.Pass(TimeSpan.FromDays(400));

        Assert.True(guest.Client.Rejoin());

        guest.Hears("connected", "joined");
        host.Hears("bob level=9", "left bob", "entered bob");
        Assert.True(guest.Client.LocalPlayer is { Number: 2, Properties.Count: 1 });
        Assert.True(host.Room.Players is [_, { Number: 2, IsActive: true }]);
    }

    [Fact]
    public void A_player_who_returns_before_the_server_has_missed_him_is_still_active()
    {
        var (_, guest) = venue.Pair(KeepsHalfAMinute);
        guest.Client.Switches.Disconnect(DisconnectCause.ServerTimeout);
        guest.Hears("left room", "disconnected ServerTimeout");

        guest.Client.Rejoin();

        guest.Hears("connected", "join failed StillActive");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Master_and_plugin_can_send_a_guest_away_for_good_with_a_reason(bool byMaster)
    {
        var (host, guest) = venue.Pair(KeepsHalfAMinute);
        Assert.False(guest.Room.Drop(guest.Room.Master, "Mutiny."));

        if (byMaster)
            host.Room.Drop(host.Room.Players[1], "Too\nlate.");
        else
            venue.Plugin.Do(room => room.Drop(2, "Too\nlate."));

        guest.Hears("left room", "disconnected Dropped");
        host.Hears("left bob");
        Assert.Equal("Too late.", guest.Client.DisconnectReason);
        Assert.Equal(1, host.Room.PlayerCount);
        venue.Until(() => venue.Plugin.Heard.Contains("left 2"));
    }

    [Fact]
    public void A_server_that_closes_first_delivers_what_it_has_sent()
    {
        var (_, guest) = venue.Pair();
        var wasSent = new ManualResetEventSlim();
        venue.Plugin.Do(room =>
        {
            room.Send(2, new byte[Limits.ReliableMessage], Delivery.Reliable);
            wasSent.Set();
        });
        venue.Until(() => wasSent.IsSet);

        venue.Server.Dispose();

        guest.Hears("left room", "disconnected ClosedByServer");
        Assert.Equal(Limits.ReliableMessage, Assert.Single(guest.Messages).Length);
    }

    /// <summary>As when a host leaves: his client disconnects, and his server closes in the same frame.</summary>
    [Fact]
    public void When_two_goodbyes_cross_neither_side_waits_for_the_other()
    {
        using var guest = new RawPeer(venue.Server.Port, RawPeer.HelloOf("bob"));
        venue.Until(() => guest.Turn().Received.Count == 1);

        guest.Send(RawPeer.Message(MessageKind.Welcome));
        guest.Send(new Goodbye(DisconnectCause.ClosedByClient, "").ToMessage());

        // The server's goodbye comes with the disconnect, not as a message that it waits to see answered.
        venue.Until(() => guest.Turn().HasEnded);
        Assert.Equal((1, DisconnectCause.Malformed), (guest.Received.Count, guest.Goodbye?.Cause));
    }

    [Fact]
    public void A_plugin_that_throws_ends_its_room_and_the_server_goes_on()
    {
        var (host, guest) = venue.Pair();

        venue.Plugin.Do(_ => throw new InvalidOperationException("Oh no"));

        host.Hears("left room", "disconnected ServerError");
        guest.Hears("left room", "disconnected ServerError");
        Assert.Contains("Oh no", Assert.Single(venue.Complaints));
        venue.Host().Sync();
    }
}
