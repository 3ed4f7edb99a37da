using System.Net;
using System.Net.Sockets;
using Cairnfall.App.Tests.RealWindow;
using Cairnfall.Rooms.Tests;

namespace Cairnfall.App.Tests.Together;

[Collection<RealTime>]
public sealed class TwoProgramsTests
{
    /// <summary>The guest's window is minimised from its start to the end of the match, which nothing may pause.</summary>
    [Fact]
    public void Two_robots_win_over_a_slow_and_lossy_line_with_equal_checksums_and_are_paid_once()
    {
        using var host = new RunningProgram();
        using var guest = new RunningProgram();
        var before = host.Save;

        host.Start("--host 0 --match skirmish --robot --level 9 --log");
        using var relay = new UdpRelay(int.Parse(host.Read(@"Listening on UDP port (\d+)")))
        {
            Delay = TimeSpan.FromMilliseconds(75),
            Loss = 0.05,
        };

        // A host on a busy machine can take longer to open his room than a guest tries to find it.
        host.Wait(() => host.Output.Contains("Room created."), "an open room");
        guest.Start($"--join 127.0.0.1:{relay.Port} --robot --level 9 --hero Warrior");
        var desk = new Desk(guest);
        desk.Minimize(true);

        const string ending = @"The match ended in (tick \d+ with the checksum [0-9a-f]{16})";
        Assert.Equal(host.Read(ending), guest.Read(ending));
        Assert.Matches(@"(?m)^Log: \[F:\d+V\] \[Simulation\] Hero created!", host.Output);
        desk.Minimize(false);
        foreach (var player in new[] { host, guest })
        {
            player.Wait(() => player.Save.Trophies > before.Trophies);
            Assert.Equal(0, player.Close());
            var after = player.Save;
            Assert.Equal((before.Trophies + 10, before.CurrentStage + 1), (after.Trophies, after.CurrentStage));
            Assert.True(after.Currency!.Energy >= before.Currency!.Energy);
            Assert.DoesNotContain("Exception", player.Output);
        }
        Assert.Equal(host.Save.Currency!.Coins, guest.Save.Currency!.Coins);
    }

    [Fact]
    public void A_taken_port_is_named_and_ends_the_program()
    {
        using var other = new UdpClient(new IPEndPoint(IPAddress.Any, 0));
        var port = ((IPEndPoint)other.Client.LocalEndPoint!).Port;
        using var host = new RunningProgram();

        host.Start($"--host {port}");

        Assert.Equal(2, host.WaitForExitCode());
        Assert.Contains($"Port {port} is taken", host.Output);
    }
}
