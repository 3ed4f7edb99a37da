namespace Cairnfall.Rooms.Tests;

public sealed class JoiningTest : IDisposable
{
    private readonly Venue venue = new();

    public void Dispose() => venue.Dispose();

    [Fact]
    public void Host_and_guest_see_the_same_room_and_reach_its_plugin()
    {
        var (host, guest) = venue.Pair();

        foreach (var visitor in new[] { host, guest })
        {
            Assert.Equal(Venue.RoomName, visitor.Client.RoomName);
            Assert.Equal([(1, "ann", true), (2, "bob", false)], visitor.Room.Players.Select(p => (p.Number, p.Name, p.IsMaster)));
            Assert.Equal(Venue.Properties.ToArray(), visitor.Room.Properties.ToArray());
            Assert.True(visitor.Room is { IsOpen: true, IsVisible: true, IsOffline: false, PlayerCount: 2, MaxPlayers: 2 });
            Assert.True(visitor.Client is { IsConnected: true, AppVersion: "1.0", Region: "private" });
            visitor.Sync();
        }
        Assert.True(host.Client is { IsMaster: true, LocalPlayer.Number: 1 });
        Assert.True(guest.Client is { IsMaster: false, LocalPlayer.Number: 2 });
        Assert.Equal(["entered 1", "entered 2"], venue.Plugin.Heard);
    }

    [Fact]
    public void A_guest_finds_no_room_and_may_not_create_one_although_he_comes_from_the_same_address()
    {
        var guest = venue.InLobby("bob");

        Assert.True(guest.Client.JoinRandomRoom(Venue.Filter));
        guest.Hears("random join failed NotFound");
        Assert.True(guest.Client.JoinRoom(Venue.RoomName));
        guest.Hears("join failed NotFound");
        Assert.True(guest.Client.CreateRoom(Venue.RoomName, Venue.Options, Venue.Properties));
        guest.Hears("create failed NotHost");

        Assert.True(guest.Client is { IsConnected: true, IsInRoom: false, IsMaster: false, Room: null, LocalPlayer: null, RoomName: null });
    }

    [Theory]
    [InlineData(Venue.RoomName, "echo", RoomFailure.NameTaken)]
    [InlineData("annex", "chess", RoomFailure.UnknownPlugin)]
    [InlineData("annex", "broken", RoomFailure.ServerError)]
    public void A_room_that_cannot_be_made_fails_by_name_and_the_client_can_try_again(string name, string plugin, RoomFailure code)
    {
        venue.Host();
        var second = venue.InLobby("amy", venue.HostSettings);

        second.Client.CreateRoom(name, new RoomOptions { Plugin = plugin }, new PropertyTable());
        second.Hears($"create failed {code}");
        second.Client.CreateRoom("annex", new RoomOptions(), new PropertyTable());
        second.Hears("created", "joined");
    }

    [Fact]
    public void A_random_join_finds_only_a_room_that_meets_every_condition()
    {
        venue.Host();
        var guest = venue.InLobby("bob");
        RoomFilter[] misses =
        [
            new("others"),
            new("pairs") { Equal = { ["version"] = "8" } },
            new("pairs") { Equal = { ["version"] = 7 } },
            new("pairs") { Equal = { ["version"] = "8' OR '1' = '1" } },
            new("pairs") { Equal = { ["version"] = "7" }, Below = { ["players"] = 1 } },
            new("pairs") { Below = { ["players"] = 2L } },
            new("pairs") { Below = { ["version"] = 9 } },
            new("pairs") { Equal = { ["seed"] = -5 } },
        ];

        foreach (var filter in misses)
        {
            Assert.True(guest.Client.JoinRandomRoom(filter));
            guest.Hears("random join failed NotFound");
        }
        guest.Client.JoinRandomRoom(Venue.Filter);
        guest.Hears("joined");
    }

    [Theory]
    [InlineData("cid", RoomFailure.Full)]
    [InlineData("bob", RoomFailure.StillActive)]
    [InlineData("ann", RoomFailure.StillActive)]
    public void A_third_player_is_told_why_he_stays_outside_and_the_two_hear_nothing(string name, RoomFailure code)
    {
        var (host, guest) = venue.Pair();
        var third = venue.InLobby(name);

        third.Client.JoinRandomRoom(Venue.Filter);
        third.Hears($"random join failed {code}");
        third.Client.JoinRoom(Venue.RoomName);
        third.Hears($"join failed {code}");

        host.Sync();
        guest.Sync();
        Assert.Empty(host.Heard.Concat(guest.Heard));
    }

    [Fact]
    public void The_hosts_name_is_refused_although_a_place_is_free()
    {
        venue.Host();
        var twin = venue.InLobby("ann");

        twin.Client.JoinRandomRoom(Venue.Filter);

        twin.Hears("random join failed StillActive");
    }

    [Theory]
    [InlineData(false, true, "random join failed Closed", "join failed Closed")]
    [InlineData(true, false, "random join failed NotFound", "joined")]
    public void A_closed_room_takes_nobody_and_an_invisible_one_only_by_name(bool isOpen, bool isVisible, string atRandom, string byName)
    {
        var host = venue.Host();
        Assert.True(host.Room.SetAccess(isOpen, isVisible));
        Assert.Equal((isOpen, isVisible), (host.Room.IsOpen, host.Room.IsVisible));
        host.Sync();
        var guest = venue.InLobby("bob");

        guest.Client.JoinRandomRoom(Venue.Filter);
        guest.Hears(atRandom);
        guest.Client.JoinRoom(Venue.RoomName);
        guest.Hears(byName);
    }

    [Fact]
    public void A_request_is_not_accepted_in_the_wrong_state_or_beyond_the_limits()
    {
        var visitor = venue.Add("ann");
        var client = visitor.Client;
        Assert.False(client.JoinRoom(Venue.RoomName));
        Assert.False(client.Rejoin());
        Assert.False(client.Connect(venue.HostSettings, ""));
        Assert.False(client.Connect(venue.HostSettings, "two\nlines"));
        Assert.False(client.Connect(venue.HostSettings with { Port = 70_000 }, "ann"));

        Assert.True(client.Connect(venue.HostSettings, "ann"));
        Assert.False(client.Connect(venue.HostSettings, "ann"));
        visitor.Hears("connected", "lobby");
        Assert.False(client.CreateRoom("hall", Venue.Options with { MaxPlayers = 3 }, Venue.Properties));
        Assert.False(client.CreateRoom("hall", Venue.Options, new PropertyTable { ["map"] = new string('x', Limits.RoomPropertyBytes) }));

        Assert.True(client.CreateRoom("hall", Venue.Options, Venue.Properties));
        Assert.False(client.JoinRandomRoom(Venue.Filter));
        visitor.Hears("created", "joined");
        Assert.False(client.JoinRoom("hall"));
    }
}
