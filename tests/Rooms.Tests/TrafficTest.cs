namespace Cairnfall.Rooms.Tests;

public sealed class TrafficTest : IDisposable
{
    private readonly Venue venue = new();

    public void Dispose() => venue.Dispose();

    [Fact]
    public void Over_a_bad_network_reliable_messages_come_whole_and_in_order_and_the_round_trip_is_known()
    {
        using var relay = new UdpRelay(venue.Server.Port);
        relay.Delay = TimeSpan.FromMilliseconds(40);
        relay.Jitter = TimeSpan.FromMilliseconds(15);
        relay.Loss = 0.1;
        var (_, guest) = venue.Pair(guestSettings: venue.GuestSettings with { Port = relay.Port });
        var luck = new Random(3);
        var lengths = Enumerable.Range(0, 60).Select(i => i == 30 ? Limits.ReliableMessage : i * 9);
        byte[][] sent = [.. lengths.Select(length => luck.GetItems<byte>([EchoPlugin.Echo, 2, 3, 4], length))];

        foreach (var message in sent)
            guest.Client.Send(message, Delivery.Reliable);

        venue.Until(() => guest.Messages.Count == sent.Length && guest.Client.RoundTrip >= TimeSpan.FromMilliseconds(48));
        Assert.Equal(sent, guest.Messages);
        Assert.True(Math.Min(relay.BytesToServer, relay.BytesToClients) > sent.Sum(message => message.Length));
    }

    [Fact]
    public void An_unreliable_message_is_not_sent_again()
    {
        using var relay = new UdpRelay(venue.Server.Port);
        var (_, guest) = venue.Pair(guestSettings: venue.GuestSettings with { Port = relay.Port });
        byte[] lost = [EchoPlugin.EchoUnreliable, .. "lost"u8];
        byte[] arrives = [EchoPlugin.EchoUnreliable, .. new byte[Limits.UnreliableMessage - 1]];
        var losses = 0;
        relay.Tamper = (datagram, _) => datagram.IndexOf(lost) >= 0 && Interlocked.Increment(ref losses) == 1 ? [] : [datagram];

        guest.Client.Send(lost, Delivery.Unreliable);
        venue.Until(() => losses > 0);
        guest.Client.Send(arrives, Delivery.Unreliable);
        venue.Until(() => guest.Messages.Count > 0);
        guest.Sync();

        Assert.Equal([arrives], guest.Messages);
    }

    [Fact]
    public void The_plugins_clock_starts_with_its_room()
    {
        venue.Pass(TimeSpan.FromSeconds(5));
        venue.Host();

        venue.Pass(TimeSpan.FromSeconds(2));

        venue.Until(() => venue.Plugin.Now == TimeSpan.FromSeconds(2));
    }

    [Theory]
    [InlineData(Limits.MessagesPerSecond * Limits.BurstSeconds / 2, 1)]
    [InlineData(Limits.BytesPerSecond * Limits.BurstSeconds / 2 / 10_000, 10_000)]
    public void Half_a_burst_is_allowed_again_and_again_but_a_flood_drops_its_sender(int halfBurst, int length)
    {
        var (host, guest) = venue.Pair();
        for (var round = 0; round < 3; round++)
        {
            SendHalfABurst();
            guest.Sync();
            venue.Pass(TimeSpan.FromSeconds(Limits.BurstSeconds));
        }

        SendHalfABurst();
        guest.Sync();
        SendHalfABurst();
        guest.Client.Send(new byte[Limits.ReliableMessage], Delivery.Reliable);

        guest.Hears("left room", "disconnected Flooding");
        host.Hears("left bob");

        void SendHalfABurst()
        {
            for (var i = 0; i < halfBurst; i++)
                guest.Client.Send(new byte[length], Delivery.Reliable);
        }
    }

    [Fact]
    public void A_guest_who_acknowledges_nothing_is_dropped_before_much_waits_for_him()
    {
        using var relay = new UdpRelay(venue.Server.Port);
        var (host, _) = venue.Pair(guestSettings: venue.GuestSettings with { Port = relay.Port });
        relay.Loss = 1;

        for (var i = 0; i < 70; i++)
            venue.Plugin.Do(room => room.Send(2, new byte[Limits.ReliableMessage], Delivery.Reliable));

        host.Hears("left bob");
        host.Sync();
    }

    [Fact]
    public void A_heap_of_waiting_messages_is_spread_over_several_frames_and_comes_before_the_end()
    {
        const int Heap = 3 * Limits.MessagesPerService;
        var (_, guest) = venue.Pair();
        guest.IsBusy = true;
        venue.Plugin.Do(room =>
        {
            for (var i = 0; i < Heap; i++)
                room.Send(2, [7], Delivery.Reliable);
            room.Drop(2, "Enough.");
        });
        venue.Until(() => venue.Server.ConnectedClients == 1);

        guest.Client.Service();
        Assert.Equal(Limits.MessagesPerService, guest.Messages.Count);

        guest.IsBusy = false;
        guest.Hears("left room", "disconnected Dropped");
        Assert.Equal(Heap, guest.Messages.Count);
    }

    [Fact]
    public void A_client_that_is_never_serviced_gives_up_before_much_waits_in_it()
    {
        var (host, guest) = venue.Pair();
        guest.IsBusy = true;
        const int Fitting = Limits.WaitingBytes / Limits.ReliableMessage;

        // The host's round trips pace the messages, so that it is not the server that runs over.
        for (var sent = 0; host.Heard.Count == 0; sent++)
        {
            Assert.InRange(sent, 0, 100 * Fitting);
            venue.Plugin.Do(room => room.Send(2, new byte[Limits.ReliableMessage], Delivery.Reliable));
            host.Sync();
        }

        guest.IsBusy = false;
        guest.Hears("left room", "disconnected Overrun");
        Assert.InRange(guest.Messages.Count, 1, Fitting);
    }
}
