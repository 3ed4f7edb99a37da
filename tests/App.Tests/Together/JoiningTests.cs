using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Tests.Together.Machine;

namespace Cairnfall.App.Tests.Together;

/// <summary>Two applications find each other and share a match.</summary>
[Collection<RealTime>]
public sealed class JoiningTests
{
    [Fact]
    public void A_late_guest_of_another_tier_plays_the_hosts_match_and_nobody_can_pause_it()
    {
        using var host = Host("--tier 5 --hero Wizard --world-perk Meteor");
        host.Wait(() => Line.IsShown && Tick > 100);
        Assert.Equal($"Waiting for a friend on port {host.Port}. Step under the arch to go on without.", host.Ask(() => Line.Text));

        using var guest = Guest(host.Port, "--tier 1 --match waves --hero Warrior --level 4");
        var resyncedAt = new List<int>();
        guest.Do(() => Visit.Get<GameResyncedSignal>().AddListener(frame => resyncedAt.Add(frame.Number)));
        guest.Wait(() => Visit.TopWindow is WorldPerkRandomizerWindow);
        WaitForBothHeroes(host, guest);

        Assert.True(Assert.Single(resyncedAt) > 3 * Frame.TicksPerSecond);
        Assert.Equal(host.Ask(DescribeMatch), guest.Ask(DescribeMatch));
        Assert.Equal((GameModeId.BossFightMode, WorldPerkId.Meteor), guest.Ask(() => (Shared!.GameModeId, KelSimulation.WorldPerk)));
        Assert.Equal((HeroId.Wizard, HeroId.Warrior), (host.Ask(OwnHero), guest.Ask(OwnHero)));
        host.Wait(() => !Line.IsShown);
        Assert.All([host, guest], one => one.Wait(() => Show.Scenes.FindAll<NicknameLabel>().Count == 3));
        Assert.All([host, guest], one => Assert.True(Assert.Single(one.Ask(OwnersOfGreenBars))));

        host.Do(() => Visit.Get<ShowQuitGameWindowSignal>().Dispatch());
        guest.Do(KelSimulation.PauseGame);
        host.WaitTicks(30);
        Assert.All([host, guest], one => Assert.Equal((false, 1.0), one.Ask(() => (KelSimulation.Frame!.IsPaused, Show.Clock.Scale))));
        Assert.Empty(host.Errors.Concat(guest.Errors));

        static string DescribeMatch() => $"{string.Join(' ', Shared!.MapRecipe!)} {Shared.World} {Shared.GetSeed()} "
            + $"{Convert.ToHexString(KelSimulation.Frame!.RuntimeConfig.ToByteArray())} {KelSimulation.Game!.Recording!.HashOf(100)}";

        static List<bool> OwnersOfGreenBars() => [.. Show.Scenes.FindAll<HealthBarView>()
            .Where(bar => bar.HealthBar!.MainSlider.FillImage!.Look.Top == Palette.Health.Light)
            .Select(bar => bar.EntityRefProxy.ValueUnsafe.IsLocalHeroEntity)];

        static HeroId? OwnHero() => GameplayAPI.LocalPlayerModel!.HeroId;
    }

    [Fact]
    public void The_host_may_go_while_the_guest_looks_at_his_victory_and_both_can_then_play_alone()
    {
        using var host = Host("--match skirmish --robot --level 9");
        using var guest = Guest(host.Port, "--robot --level 9");
        var (trophies, stage) = guest.Ask(() => (Player.Trophies, Player.CurrentStage));

        // The guest's robot would press the button.
        guest.IsFrozen = static () => Visit.TopWindow is GameCompleteWindow;
        guest.Wait(() => Visit.TopWindow is GameCompleteWindow);
        host.WaitForMenu();
        Assert.Null(host.Ask(() => RoomHost.Current));
        guest.IsFrozen = static () => KelSimulation.Game is not { IsConnected: true };
        guest.Wait(() => KelSimulation.Game is not { IsConnected: true });
        Assert.IsType<GameCompleteWindow>(guest.Ask(() => Visit.TopWindow));
        guest.IsFrozen = static () => false;

        guest.WaitForMenu();
        guest.Wait(() => Player.Trophies > trophies);
        Assert.Equal((trophies + 10, stage + 1), guest.Ask(() => (Player.Trophies, Player.CurrentStage)));
        foreach (var machine in new[] { host, guest })
            machine.Do(() => Visit.Get<StartNewGameSignal>().Dispatch(DirectMatch.CreateSetup(StartOptions.Read("--match", "practice"))));
        foreach (var machine in new[] { host, guest })
        {
            machine.Wait(() => HasHero && KelSimulation.Game is { IsShared: false });
            machine.Do(KelSimulation.PauseGame);
            machine.Wait(() => KelSimulation.Frame!.IsPaused);
            Assert.Empty(machine.Popups.Concat(machine.Errors));
        }
    }

    private static PlayerSaveModel Player => Visit.Get<PlayerSaveModel>();
}
