namespace Cairnfall.Rooms.Tests;

public sealed class CallbacksTest : IDisposable
{
    private readonly Venue venue = new();

    public void Dispose() => venue.Dispose();

    [Fact]
    public void A_target_added_in_a_callback_hears_the_next_one_and_a_removed_one_nothing_more()
    {
        var host = venue.Host();
        List<string> heard = [];
        var added = new OnChange(() => heard.Add("added"));
        var removed = new OnChange(() => heard.Add("removed"));
        host.Client.AddListener(new OnChange(() =>
        {
            host.Client.AddListener(added);
            host.Client.RemoveListener(removed);
        }));
        host.Client.AddListener(removed);

        host.Room.SetProperty("a", 1);
        host.Room.SetProperty("b", 2);

        host.Hears("room a=1", "room b=2");
        Assert.Equal(["added"], heard);
    }

    [Fact]
    public void An_error_in_a_callback_reaches_the_caller_and_no_later_message_is_lost()
    {
        var host = venue.Host();
        var thrower = new OnChange(() => throw new InvalidOperationException());
        host.Client.AddListener(thrower);
        host.Room.SetProperty("a", 1);
        host.Room.SetProperty("b", 2);

        Assert.Throws<InvalidOperationException>(host.Sync);
        host.Client.RemoveListener(thrower);

        host.Hears("room a=1", "room b=2");
    }

    [Fact]
    public void A_callback_can_disconnect_and_connect_anew_and_hears_no_more_of_the_old_connection()
    {
        var host = venue.Host();
        host.Client.AddListener(new OnChange(() =>
        {
            host.Client.Service();
            host.Client.Disconnect();
            Assert.True(host.Client.Connect(venue.HostSettings, "ann"));
        }));

        host.Room.SetProperty("a", 1);
        host.Room.SetProperty("b", 2);

        host.Hears("room a=1", "connected", "lobby");
    }

    [Fact]
    public void The_switches_refuse_each_request_on_either_side()
    {
        var host = venue.Add("ann");
        var client = host.Client;
        Try(RoomRequest.Connect, () => client.Connect(venue.HostSettings, "ann"), "connected", "lobby");
        foreach (var request in Enum.GetValues<RoomRequest>())
            venue.Server.Switches.Fail(request, RoomFailure.Closed);
        Try(RoomRequest.Join, () => client.JoinRoom("hall"), "join failed Closed");
        Try(RoomRequest.JoinRandom, () => client.JoinRandomRoom(Venue.Filter), "random join failed Closed");
        Try(RoomRequest.Create, () => client.CreateRoom("hall", Venue.Options, Venue.Properties), "create failed Closed");
        venue.Server.Switches.Fail(RoomRequest.Create, null);
        Try(RoomRequest.Create, () => client.CreateRoom("hall", Venue.Options, Venue.Properties), "created", "joined");
        client.Disconnect();
        Try(RoomRequest.Rejoin, client.Rejoin, "connected", "join failed Closed");

        void Try(RoomRequest request, Func<bool> ask, params string[] answer)
        {
            client.Switches.Refused.Add(request);
            Assert.False(ask());
            client.Switches.Refused.Clear();
            Assert.True(ask());
            host.Hears(answer);
        }
    }

    [Fact]
    public void The_switches_throw_in_service_and_disconnect_with_any_cause()
    {
        var guest = venue.InLobby("bob");
        guest.Client.Switches.ThrowInService(new TimeoutException());
        Assert.Throws<TimeoutException>(guest.Client.Service);

        guest.Client.Switches.Disconnect(DisconnectCause.AuthenticationExpired);

        guest.Hears("disconnected AuthenticationExpired");
    }

    private sealed class OnChange(Action action) : IRoomListener
    {
        public void OnRoomPropertiesChanged(IReadOnlyProperties changed) => action();
    }
}
