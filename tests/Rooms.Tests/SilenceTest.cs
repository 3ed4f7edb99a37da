namespace Cairnfall.Rooms.Tests;

/// <summary>Time-outs are the transport's and run in real time, so these tests have a short one.</summary>
public sealed class SilenceTest : IDisposable
{
    private readonly Venue venue = new(timeout: TimeSpan.FromSeconds(3));

    public void Dispose() => venue.Dispose();

    [Fact]
    public void A_killed_guest_times_out_while_a_host_whose_main_thread_is_busy_for_as_long_stays()
    {
        var (host, guest) = venue.Pair();
        host.IsBusy = true;

        guest.Client.Switches.Disconnect(DisconnectCause.ClosedByClient);
        venue.Until(() => venue.Plugin.Heard.Contains("left 2"));

        Assert.Empty(host.Heard);
        host.IsBusy = false;
        host.Hears("left bob");
        host.Sync();
    }

    /// <summary>As after a stall of his program: he still hears the server, which has not heard him for too long.</summary>
    [Fact]
    public void A_guest_whom_the_server_has_given_up_has_lost_the_connection_and_not_his_friend()
    {
        using var relay = new UdpRelay(venue.Server.Port);
        var (_, guest) = venue.Pair(guestSettings: venue.GuestSettings with { Port = relay.Port });

        relay.Tamper = static (datagram, toServer) => toServer ? [] : [datagram];
        venue.Until(() => venue.Plugin.Heard.Contains("left 2"));
        relay.Tamper = null;

        guest.Hears("left room", "disconnected ServerTimeout");
    }

    [Fact]
    public void A_killed_server_is_a_time_out_for_its_guest()
    {
        var (_, guest) = venue.Pair();

        venue.Server.Switches.Vanish();

        guest.Hears("left room", "disconnected ServerTimeout");
    }
}
