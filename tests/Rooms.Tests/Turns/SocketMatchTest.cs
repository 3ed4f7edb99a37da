/*
 * Plays one match over real sockets, with the host connected directly and the guest through a
 * relay that delays and loses packets. Enter connects a client, repeats its room request until it
 * is accepted, and builds a Machine on the client. All waiting goes through Until, which also
 * services both clients and draws the machines, so the match moves on the client side only while a
 * test waits there.
 */
using System.Diagnostics;

namespace Cairnfall.Rooms.Tests;

/// <summary>The match server inside the real room service, in real time.</summary>
public sealed class SocketMatchTest : IDisposable
{
    /// <summary>
    /// Shared by the server's timeout, the connect time and Until, so a slow computer does not fail
    /// the test early.
    /// </summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    private readonly RoomServer server = new(new ServerSettings
    {
        Plugins = { [MatchServer.Name] = room => new MatchServer(room) },
        Timeout = patience,
    });

    private readonly RoomClient ann = new(), ben = new();
    private readonly List<Machine> machines = [];

    public void Dispose()
    {
        // The machines go first, because their exchanges use the clients, and the server goes
        // last.
        machines.ForEach(machine => machine.Dispose());
        ann.Dispose();
        ben.Dispose();
        server.Dispose();
    }

    [Fact]
    public void A_late_guest_behind_a_bad_line_plays_the_same_match_until_he_leaves()
    {
        using var relay = new UdpRelay(server.Port) { Delay = TimeSpan.FromMilliseconds(75), Loss = 0.05 };
        var settings = server.HostSettings with { ConnectTime = patience };
        var host = Enter(ann, settings, "ann", () => ann.CreateRoom("hall", new RoomOptions { Plugin = MatchServer.Name }, new()));
        host.Exchange.Offer(new TallyConfig { Seed = 7 });
        // More than a second of play, so that the guest has a past to catch up with.
        Until(() => host.Verified > 40);

        var guest = Enter(ben, settings with { HostKey = null, Port = relay.Port }, "ben", () => ben.JoinRoom("hall"));
        Until(() => guest.Heard.Count > 0);
        guest.Introduce("Ben");
        guest.Shout(1);
        // The guest must be 30 ticks past the second line, so both lines lie in ticks that he has
        // verified.
        Until(() => host.Tally.Journal.Count == 2 && guest.Verified > host.Tally.Journal[1].Tick + 30);
        Assert.Equal(host.Tally.Journal, guest.Tally.Journal);
        PlayingTest.AssertSameMatch(host, guest);

        // The line is made lossless so that the guest's goodbye is not lost on the way.
        relay.Loss = 0;
        ben.Disconnect();
        Until(() => host.Tally.Journal.Count == 3 && guest.Heard.Contains("Disconnected"));
        Assert.Equal(["1 is Ben", "1 shouts 1", "1 left"], host.Tally.Journal.Select(line => line.What));
    }

    private Machine Enter(RoomClient client, ClientSettings settings, string name, Func<bool> request)
    {
        Assert.True(client.Connect(settings, name));
        Until(request);
        Until(() => client.IsInRoom);
        machines.Add(new Machine(client, TimeProvider.System));
        return machines[^1];
    }

    private void Until(Func<bool> condition)
    {
        // The condition is checked before the first service and again after each round, so one
        // that already holds costs no time.
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(5))
        {
            Assert.True(waited.Elapsed < patience, $"Waited in vain. {ann.DisconnectReason} {ben.DisconnectReason}");
            ann.Service();
            ben.Service();
            machines.ForEach(machine => machine.DrawFrame());
        }
    }
}
