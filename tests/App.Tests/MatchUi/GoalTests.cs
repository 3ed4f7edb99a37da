/*
 * Lets the robot play whole matches and compares the texts and arrows on screen with the state of
 * the simulation. Play starts a match with a fixed seed and returns once the hero exists; Until
 * then advances the show frame by frame until a condition holds. Reads joins the active labels of
 * a view, so an empty string means that the view shows nothing. Some tests write to the
 * simulation's frame or dispatch signals themselves to reach states that the robot would not
 * produce on demand.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// <summary>What the top of the screen says and where arrows point while the robot plays real matches.</summary>
public sealed class GoalTests
{
    [Fact]
    public void The_waves_of_the_last_room_take_the_place_of_the_stones()
    {
        using var visit = Play("tutorial-2");
        Assert.Equal("1", Reads<LevelProgressBarView>());
        Until(() => Reads<WaveCounterView>() != "");
        // Comparing both views at once shows that the counter fills the slot in the same moment in
        // which the progress bar is empty.
        Assert.Equal(("Wave 1 of 5", ""), (Reads<WaveCounterView>(), Reads<LevelProgressBarView>()));
        Assert.Equal(ModuleTypeEnum.Wave, GameplayAPI.LocalPlayerModel!.ModuleType);
        Until(() => Reads<WaveCounterView>() == "Wave 5 of 5");
        // The room's exit opens when the match is won, but leads nowhere. It is out of sight, as an arrow's target must be.
        CameraRig.Instance.Enabled = false;
        CameraRig.Instance.Object.Position += new Vector3(100, 0, 0);
        var (opened, called) = (false, false);
        // Shows that the gate really opened; without it, the absence of an arrow would prove
        // nothing.
        SimRunner.Events.Subscribe<EventGateUnlocked>(visit, _ => opened = true);
        Until(() =>
        {
            // Gathered over all frames, because an arrow that came and went before the end would
            // be missed by a single look afterwards.
            called |= Arrows().Any(arrow => arrow.IsShown && KelSimulation.Frame!.Has<Sim.Gate>(arrow.EntityRef));
            return KelSimulation.IsGameOver;
        });
        Assert.Equal((true, false), (opened, called));
        var coins = Visit.Get<LocalPlayerSaveModel>().RewardsData!.CoinsCollected;
        Assert.True(coins > 0);
        Assert.Equal($"{coins}", Reads<CoinsCountView>());
        Assert.Empty(visit.Errors);
    }

    [Fact]
    public void The_capture_bar_comes_with_its_room_and_gives_the_slot_back()
    {
        using var visit = Play("cairns");
        Until(() => Reads<CaptureFlagProgressView>() != "");
        Assert.Equal(("0% Stand by a cairn", ""), (Reads<CaptureFlagProgressView>(), Reads<LevelProgressBarView>()));
        Until(() => Reads<CaptureFlagProgressView>() == "50% The cairn rises");
        // The progress bar returns only when the capture is over, so the capture bar must be empty
        // by then.
        Until(() => Reads<LevelProgressBarView>() != "");
        Assert.Equal("", Reads<CaptureFlagProgressView>());
        Assert.Empty(visit.Errors);
    }

    [Fact]
    public void The_bounty_counts_kills_and_a_resync_reads_it_from_the_frame()
    {
        using var visit = Play("bounty");
        // The goal is read from the match instead of being written here, so the test holds for
        // whatever amount the mode sets.
        var goal = KelSimulation.Frame!.GetSingleton<KillXEnemiesGameModeSingleton>().amount;
        Assert.Equal($"0/{goal}", Reads<KillEnemiesCounterView>());
        Until(() => Reads<KillEnemiesCounterView>() != $"0/{goal}");
        // Two kills beyond the goal, written straight into the frame without any kill event. Only
        // the resync can bring the number to the view, which must stop at the goal: with a goal of
        // 20 it reads 20/20, not 22/20.
        KelSimulation.Frame.GetSingleton<KillXEnemiesGameModeSingleton>().counter = goal + 2;
        Visit.Get<GameResyncedSignal>().Dispatch(KelSimulation.Frame);
        Assert.Equal($"{goal}/{goal}", Reads<KillEnemiesCounterView>());
    }

    [Fact]
    public void A_resync_adds_only_the_picked_up_orbs_that_are_not_known_yet()
    {
        using var visit = Play("tutorial-2");
        var adapter = PerShow<ContextTree>.Current.Find<GameplayContext>()!.InjectionBinder.Get<SimulationSignalsAdapter>();
        var items = GameplayAPI.LocalEquipmentModel!;
        // Orb 7 is known and picked up before the resync, so the local count starts at 1.
        items.DrawEquipmentDrop(7);
        items.MarkAsPickedUp(7);
        // The frame knows of three orbs, so the first resync has to add two to the one already
        // counted.
        KelSimulation.VerifiedFrame!.GetSingleton<DropEquipmentOrbSingleton>().pickedUpEquipmentDrops = 3;

        adapter.HandleResync(new GameResynced(KelSimulation.Game!));
        // A second resync with the same frame must add nothing: the count stays at 3.
        adapter.HandleResync(new GameResynced(KelSimulation.Game!));

        Assert.Equal((3, "3"), (items.PickedUpCount, Reads<EquipmentOrbCountView>()));
    }

    [Fact]
    public void A_picked_up_orb_is_counted_and_paid_and_the_first_ones_are_the_tutorials()
    {
        using var visit = Play("tutorial-2");
        var match = PerShow<ContextTree>.Current.Find<GameplayContext>()!.InjectionBinder;
        Visit.Get<PlayerSaveModel>().IncrementDroppedItemsCounter();
        Assert.Equal("", Reads<EquipmentOrbCountView>());
        // Enough drops for the shares of rarity and type to be checked within wide limits.
        for (var orb = 1; orb <= 200; orb++)
            match.Get<DrawEquipmentDropSignal>().Dispatch(orb);
        match.Get<EquipmentOrbPickedUpSignal>().Dispatch(2);
        // Drawing an orb again that is already picked up must not count it twice or make it forget
        // that it was picked up.
        match.Get<DrawEquipmentDropSignal>().Dispatch(2);
        Assert.Equal("1", Reads<EquipmentOrbCountView>());

        var items = GameplayAPI.LocalEquipmentModel!.DroppedEquipmentItems.Values.ToList();
        // The first two drops are fixed, whatever the dice say.
        Assert.All(items[..2], item
            => Assert.Equal((Rarity.Common, EquipmentType.Weapon), (item.EquipmentDropRarity, item.EquipmentDropType)));
        Assert.All(items, item => Assert.Equal(HeroId.Hunter, item.EquipmentHeroId));
        // Of 200 items, 45 to 85 percent must be common, and below 30 to 70 percent armor; the
        // limits are wide because the draws are random.
        Assert.InRange(items.Count(item => item.EquipmentDropRarity == Rarity.Common), 90, 170);
        Assert.InRange(items.Count(item => item.EquipmentDropType == EquipmentType.Armor), 60, 140);
        var reward = match.Get<SimulationSignalsAdapter>().CalculateReward(KelSimulation.Frame!, isWin: true);
        // Only the orb picked up is paid, and as the very item that was drawn, not an equal one.
        Assert.Same(items[1], Assert.Single(reward.PickedUpEquipmentItems!));
    }

    /// <summary>The test moves the camera away, so that the room's enemies and its exit are out of sight.</summary>
    [Fact]
    public void Arrows_lead_to_the_last_enemies_after_a_while_and_then_to_the_open_exit()
    {
        using var visit = Play("tutorial-2");
        Until(() => Arrows().Any(arrow => KelSimulation.Frame!.Has<Npc>(arrow.EntityRef)));
        // The rig is switched off first, as it would otherwise be free to move the camera back to
        // the hero.
        CameraRig.Instance.Enabled = false;
        CameraRig.Instance.Object.Position += new Vector3(100, 0, 0);
        var lost = Show.Clock.Now;
        Until(() => Arrows().Any(arrow => arrow.IsShown));
        // The arrows come after five seconds, and later only if no enemy is alive between two waves.
        Assert.InRange(Show.Clock.Now - lost, 4.5, 7);
        var shown = Assert.Single(Arrows(), arrow => arrow.IsShown);
        Assert.True(KelSimulation.Frame!.Has<Npc>(shown.EntityRef));
        // The camera went 100 to the right, so all targets lie to its left and the arrow must sit
        // near the left edge.
        Assert.True(shown.Object.Get<Rect>()!.AnchoredPosition.X < -500);

        // The pattern holds only for exactly one arrow, which is shown and points at a gate.
        Until(() => Arrows() is [{ IsShown: true } exit] && KelSimulation.Frame.Has<Sim.Gate>(exit.EntityRef));
        Until(() => Arrows().Count == 0);
        Assert.Empty(visit.Errors);
    }

    private static Visit Play(string match)
    {
        // The fixed seed and level keep the course of the match the same from run to run.
        var visit = Visit.ThatPlays("--robot", "--match", match, "--level", "12", "--seed", "1");
        visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
        return visit;
    }

    private static IReadOnlyList<NavigationArrowView> Arrows() => Show.Scenes.FindAll<NavigationArrowView>();

    /// <summary>The visible texts of a view.</summary>
    private static string Reads<T>() where T : KelView => string.Join(' ',
        Show.Scenes.Find<T>()!.Object.GetBelow<Label>().Where(label => label.Object.ActiveInHierarchy).Select(label => label.Text));

    /// <summary>For five minutes of the match at most.</summary>
    private static void Until(Func<bool> condition)
    {
        // 3000 frames of 0.1 seconds make 300 seconds. The condition is checked before each frame
        // and once more at the end, so it must bear being called again after it was true.
        for (var left = 3000; left > 0 && !condition(); left--)
            Show.Current.Frame(0.1);
        Assert.True(condition());
    }
}
