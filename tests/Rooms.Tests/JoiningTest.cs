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
}
