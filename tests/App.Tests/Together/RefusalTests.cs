using System.Net;
using System.Net.Sockets;
using Cairnfall.App.Match;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Rooms;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Tests.Together.Machine;

namespace Cairnfall.App.Tests.Together;

/// <summary>A guest who does not get in learns why, on the screen and on the terminal, and finds the menu.</summary>
[Collection<RealTime>]
public sealed class RefusalTests
{
    [Fact]
    public void Where_nobody_listens_the_guest_tries_again_and_gives_up()
    {
        using var silent = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var port = ((IPEndPoint)silent.Client.LocalEndPoint!).Port;
        using var guest = Guest(port, retries: 2);

        guest.Wait(() => Visit.TopWindow is AsyncLoaderWindow overlay && overlay.Caption.EndsWith("Trying again (1 of 2) ..."));
        AssertTold(guest, $"Nobody answers at 127.0.0.1:{port}.");
        Assert.Equal(2, guest.Said.Count(line => line.Contains("Trying again")));
    }

    [Fact]
    public void A_host_with_the_same_version_number_but_other_code_is_refused()
    {
        var (ours, version) = OwnVersion();
        Assert.Contains(MatchCode.Hash, ours);
        using var other = new RoomServer(new ServerSettings
        {
            Port = 0,
            AppVersion = $"{version}-000000000000",
            Fingerprint = SimulationAssets.Fingerprint,
        });
        using var guest = Guest(other.Port, retries: 3);

        AssertToldAtOnce(guest, "Your friend has another version of the game.");

        static (string, string) OwnVersion()
        {
            using var show = new Show();
            return (RoomHost.AppVersion, Show.Device.Version);
        }
    }

    [Fact]
    public void A_copy_of_the_hosts_save_and_a_third_player_are_turned_away_and_the_friend_is_not()
    {
        var disk = new MemoryDisk();
        using var host = Host(disk: disk);
        host.Wait(() => Show.Preferences.AreStored);
        using (var twin = Guest(host.Port, disk: disk, retries: 3))
            AssertToldAtOnce(twin, "Your friend plays with the same save as you.");

        using var guest = Guest(host.Port);
        WaitForBothHeroes(host, guest);
        using var third = Guest(host.Port, retries: 3);
        AssertToldAtOnce(third, "Your friend's match is full.");

        guest.WaitTicks(10);
        Assert.Empty(host.Popups.Concat(guest.Popups));
    }

    [Fact]
    public void A_host_who_steps_under_the_arch_goes_on_without_a_guest_who_is_still_loading()
    {
        using var host = Host();
        using var guest = Guest(host.Port);
        guest.IsFrozen = static () => Shared!.Client.IsInRoom;
        host.Wait(() => Shared!.Client.Room!.PlayerCount == 2);

        host.Do(() =>
        {
            var robot = new RobotPlayer(GameplayAPI.InputModel!);
            SimRunner.Callbacks.Subscribe<PollInput>(robot, poll => robot.Play(poll.Game.PredictedFrame, poll.Player));
        });
        host.Wait(() => Shared is { IsRoomOpen: false, Client.Room.PlayerCount: 1 });
        guest.IsFrozen = static () => false;
        AssertTold(guest, "Your friend has gone on without you.");

        host.WaitTicks(10);
        Assert.Empty(host.Popups.Concat(host.Errors));
        Assert.StartsWith("Waiting", host.Ask(() => Line.Text));
    }

    [Fact]
    public void A_host_learns_that_his_guest_has_given_up_while_loading()
    {
        using var host = Host();
        using (var guest = Guest(host.Port))
        {
            guest.IsFrozen = static () => Shared!.Client.IsInRoom;
            host.Wait(() => Shared!.Client.Room!.Properties.TryGet<int>(RoomKeys.PLAYER_COUNT_KEY, out var count) && count == 2);
        }

        host.Wait(() => Line.Text.StartsWith("Your friend did not get in."));
        Assert.Empty(host.Popups.Concat(host.Errors));
    }

    [Fact]
    public void A_learner_is_warned_of_his_throw_away_save_when_the_menu_is_free()
    {
        using var silent = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        using var learner = Guest(((IPEndPoint)silent.Client.LocalEndPoint!).Port, retries: 0, isLearning: true);

        AssertTold(learner, "Nobody answers");
        learner.Click("Ok");
        learner.Wait(() => learner.Popups.Last().StartsWith("Nothing is saved"));
    }

    /// <summary>The guest does not try again, since nothing would be different.</summary>
    internal static void AssertToldAtOnce(Machine guest, string reason)
    {
        AssertTold(guest, reason);
        Assert.DoesNotContain(guest.Said, line => line.Contains("Trying again"));
    }

    internal static void AssertTold(Machine guest, string reason)
    {
        guest.WaitForMenu();
        Assert.StartsWith(reason, Assert.Single(guest.Popups));
        Assert.Contains(reason.Replace('\n', ' '), guest.Said.Last());
        Assert.IsType<UniversalPopupWindow>(guest.Ask(() => Visit.TopWindow));
    }
}
