namespace Cairnfall.Rooms.Tests;

public sealed class PropertiesTest : IDisposable
{
    private readonly Venue venue = new();

    public void Dispose() => venue.Dispose();

    [Fact]
    public void Every_member_hears_of_a_change_and_reads_it_only_with_its_own_type()
    {
        var (host, guest) = venue.Pair();

        guest.Room.SetProperties(new PropertyTable { ["map"] = "Höhle\n", ["seed"] = int.MinValue, ["time"] = 1L << 40, ["over"] = true });
        Assert.False(guest.Room.Properties.Contains("map"));

        foreach (var member in new[] { host, guest })
        {
            member.Hears("room map=Höhle\n seed=-2147483648 time=1099511627776 over=True");
            var properties = member.Room.Properties;
            Assert.True(properties.TryGet("map", out string? map) && map == "Höhle\n");
            Assert.True(properties.TryGet("seed", out int seed) && seed == int.MinValue);
            Assert.True(properties.TryGet("time", out long time) && time == 1L << 40);
            Assert.True(properties.TryGet("over", out bool isOver) && isOver);
            Assert.All(["map", "time", "over", "missing"], key => Assert.False(properties.TryGet(key, out int _)));
            Assert.False(properties.TryGet("seed", out long _) || properties.TryGet("seed", out string? _));
        }
    }

    [Fact]
    public void Of_two_writes_that_expect_the_same_old_value_one_counts_and_the_other_is_dropped_silently()
    {
        var (host, guest) = venue.Pair();

        host.Room.SetProperty("players", 2, expected: 1);
        guest.Room.SetProperty("players", 3, expected: 1);
        guest.Room.SetProperty("missing", 1, expected: 0);
        guest.Room.SetProperty("seed", 1, expected: -5L);
        guest.Sync();
        host.Sync();
        guest.Sync();

        Assert.Matches("^room players=[23]$", Assert.Single(host.Heard));
        Assert.Equal(host.Heard, guest.Heard);
    }

    [Fact]
    public void A_late_guest_gets_the_present_values_of_the_room_and_of_its_players()
    {
        var host = venue.Host();
        var map = new string('m', 40_000);
        host.Room.SetProperty("map", map);
        host.Room.SetPlayerProperties(new PropertyTable { ["level"] = 4 });
        host.Hears($"room map={map}", "ann level=4");

        var guest = venue.InLobby("bob");
        guest.Client.JoinRoom(Venue.RoomName);
        guest.Hears("joined");
        guest.Room.SetPlayerProperties(new PropertyTable { ["level"] = 9 });

        host.Hears("entered bob", "bob level=9");
        guest.Hears("bob level=9");
        Assert.Equal(host.Room.Properties.ToArray(), guest.Room.Properties.ToArray());
        Assert.Equal([4, 9], guest.Room.Players.Select(player => player.Properties.TryGet("level", out int level) ? level : 0));
    }

    [Fact]
    public void Many_small_writes_cannot_outgrow_the_limits()
    {
        var (host, guest) = venue.Pair();
        var half = new string('h', Limits.RoomPropertyBytes / 2);

        guest.Room.SetProperty("first half", half);
        guest.Room.SetProperty("second half", half);
        for (var i = 0; i < 2 * Limits.Properties; i++)
            guest.Room.SetProperty($"key {i}", i);
        guest.Sync();
        host.Sync();

        Assert.Equal(Limits.Properties, host.Room.Properties.Count);
        Assert.True(host.Room.Properties.Contains("first half"));
        Assert.False(host.Room.Properties.Contains("second half"));
    }
}
