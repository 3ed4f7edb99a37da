using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Cairnfall.Rooms.Tests;

public sealed class ConnectingTest : IDisposable
{
    private readonly Venue venue = new();

    public void Dispose() => venue.Dispose();

    [Theory]
    [InlineData("localhost")]
    [InlineData("::1")]
    [InlineData("[::1]")]
    [InlineData("::ffff:127.0.0.1")]
    public void A_host_is_found_by_name_and_by_either_kind_of_address(string host)
    {
        Assert.SkipWhen(host.Contains("::1") && !HasIPv6Loopback(), "This machine has no IPv6.");

        var (_, guest) = venue.Pair(guestSettings: venue.GuestSettings with { Host = host });

        guest.Sync();
        venue.Until(() => venue.Server.ConnectedClients == 2);
    }

    [Fact]
    public void A_taken_port_is_named_and_is_free_again_when_its_server_has_ended()
    {
        var same = new ServerSettings { Port = venue.Server.Port };

        Assert.Equal(same.Port, Assert.Throws<PortTakenException>(() => new RoomServer(same)).Port);

        venue.Server.Dispose();
        using var next = new RoomServer(same);
        Assert.Equal(same.Port, next.Port);
    }

    [Fact]
    public void An_address_where_nobody_answers_is_unreachable_and_the_client_can_connect_again()
    {
        using var deaf = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var port = ((IPEndPoint)deaf.Client.LocalEndPoint!).Port;
        var guest = venue.Add("bob");

        Assert.True(guest.Client.Connect(venue.GuestSettings with { Port = port, ConnectTime = TimeSpan.FromSeconds(0.25) }, "bob"));
        guest.Hears("disconnected Unreachable");
        Assert.Equal($"Nobody answers at 127.0.0.1, port {port}.", guest.Client.DisconnectReason);

        Assert.True(guest.Client.Connect(venue.GuestSettings, "bob"));
        guest.Hears("connected", "lobby");
        Assert.Null(guest.Client.DisconnectCause);
    }

    [Fact]
    public void A_name_that_does_not_resolve_is_an_unknown_host()
        => Refused(venue.GuestSettings with { Host = new string('x', 300) }, DisconnectCause.UnknownHost);

    [Fact]
    public void Another_version_or_other_content_is_refused_by_name()
    {
        var sound = venue.GuestSettings;
        Assert.Equal("The host has version 1.0.", Refused(sound with { AppVersion = "1.1" }, DisconnectCause.OtherVersion));
        Assert.Equal("The host has other content.", Refused(sound with { Fingerprint = "abd" }, DisconnectCause.OtherContent));

        using var future = new RawPeer(venue.Server.Port, [.. new WireWriter().Int32(Hello.CurrentProtocol + 1).Text("?").Written]);
        venue.Until(() => future.Turn().HasEnded);
        Assert.Equal(DisconnectCause.OtherVersion, future.Goodbye?.Cause);
    }

    [Fact]
    public void The_key_of_another_server_is_refused()
    {
        using var other = new RoomServer(new ServerSettings());

        Refused(venue.GuestSettings with { HostKey = other.HostSettings.HostKey }, DisconnectCause.AuthenticationRefused);
    }

    [Fact]
    public void Idlers_cannot_lock_the_host_out_and_are_dropped_in_time()
    {
        var idlers = Enumerable.Range(0, Limits.Connections).Select(i => venue.InLobby($"idler {i}")).ToList();
        Refused(venue.GuestSettings, DisconnectCause.ServerFull);
        var host = venue.Host();

        venue.Pass(new ServerSettings().IdleTime + TimeSpan.FromSeconds(1));

        foreach (var idler in idlers)
            idler.Hears("disconnected Idle");
        venue.Until(() => venue.Server.ConnectedClients == 1);
        host.Sync();
        venue.InLobby("bob");
    }

    [Fact]
    public void Connecting_and_leaving_over_and_over_does_not_fill_the_servers_memory()
    {
        var admitted = 0;
        while (true)
        {
            using var peer = new RawPeer(venue.Server.Port, RawPeer.HelloOf("bob"));
            venue.Until(() => peer.Turn().HasEnded || peer.Received.Count > 0);
            if (peer.Goodbye?.Cause == DisconnectCause.ServerFull)
                break;

            // A peer that happens to get an earlier one's port replaces it in that memory.
            Assert.InRange(++admitted, 1, 2 * Limits.RememberedConnections);
        }

        Assert.True(admitted > Limits.Connections);
        venue.Host();
    }

    private string? Refused(ClientSettings settings, DisconnectCause cause)
    {
        var visitor = venue.Add("eve");
        Assert.True(visitor.Client.Connect(settings, "eve"));
        visitor.Hears($"disconnected {cause}");
        Assert.True(visitor.Client is { IsConnected: false, Region: null });
        return visitor.Client.DisconnectReason;
    }

    private static bool HasIPv6Loopback()
        => NetworkInterface.GetAllNetworkInterfaces()
            .Any(card => card.GetIPProperties().UnicastAddresses.Any(own => own.Address.Equals(IPAddress.IPv6Loopback)));
}
