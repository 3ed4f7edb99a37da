using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Tutorial;

/// <summary>The lessons of the first match, from a new save and by real input.</summary>
public sealed class FirstMatchTests : IDisposable
{
    private readonly Visit visit = Visit.OfNewPlayer(new MemoryDisk());

    public void Dispose()
    {
        visit.Dispose();
        Assert.Empty(visit.Errors);
    }

    [Theory]
    [InlineData(Hands.KeysAndMouse)]
    [InlineData(Hands.Keys)]
    [InlineData(Hands.Pad)]
    public void A_new_player_is_taught_one_button_after_the_other_and_wins(Hands hands)
    {
        var pupil = new Pupil(visit, hands);
        var started = new List<int>();
        visit.Wait(static () => GameplayAPI.IsInitialized);
        Visit.Get<TutorialCheckpointStartedSignal>().AddListener(started.Add);
        visit.Wait(static () => Show.Scenes.Find<TutorialPhoneView>()!.IsShown);
        visit.Wait(static () => Pupil.Lesson is MovementCPListener);
        visit.Wait(0.2);
        AssertLesson(LessonKeys.Walk, Hands.Keys, "Take a few steps.", "");
        pupil.PlayUntil<DashCPListener>();
        AssertLesson(LessonKeys.Dash, hands, "Dash!", "Dash");
        pupil.PlayUntil<ClickAttackEnemyCPListener>();
        AssertLesson(LessonKeys.Attack, hands, "Attack!", "Dash Weapon");
        pupil.PlayUntil<DragAttackEnemyCPListener>();
        AssertLesson(LessonKeys.Aim, hands, "Now choose", "Dash Weapon");
        pupil.PlayUntil<SpellCPListener>();
        AssertLesson(LessonKeys.Skill, hands, "Three at once?", "Dash Spell Weapon");
        pupil.PlayFirstMatch();

        Assert.Equal(Enumerable.Range(0, 13), started);
        Assert.Equal(TutorialStep.FirstGameCompleted, Visit.Get<PlayerSaveModel>().TutorialStep);
        AssertNothingIsShown();
    }

    [Fact]
    public void The_match_stands_still_until_the_dash_which_happens_once_whatever_was_pressed_meanwhile()
    {
        var pupil = new Pupil(visit, Hands.Keys);
        pupil.PlayUntil<DashCPListener>();
        var (from, casts) = (Pupil.Place, new List<string>());
        SimRunner.Events.Subscribe<EventDashCast>(this, _ => casts.Add("dash"));
        foreach (var key in (Key[])[Key.W, Key.J, Key.K, Key.MouseLeft, Key.E, Key.Enter, Key.Escape])
            pupil.Tap(key);
        visit.Wait(1);
        pupil.Tap(Key.Escape);
        visit.Wait(1);
        Assert.Equal((from, 0), (Pupil.Place, Show.Clock.Scale));

        pupil.Tap(Key.Space);
        visit.Wait(1);
        Assert.Single(casts);
        Assert.InRange(Pupil.Place.Y - from.Y, 3, 7);
        Assert.IsType<GoForwardAfterDashListener>(Pupil.Lesson);
    }

    /// <summary>The lesson pauses the match, so the cooldown would never end.</summary>
    [Fact]
    public void A_dash_that_is_still_cooling_down_passes_its_lesson()
    {
        var pupil = new Pupil(visit, Hands.Pad);
        pupil.PlayUntil<GoForwardAfterMovementDoorsListener>();
        for (var left = 100; left > 0 && Pupil.Lesson is not DashCPListener; left--)
        {
            pupil.WalkOn();
            pupil.Tap(Key.PadSouth);
        }
        Assert.True(Show.Scenes.Find<DashJoystickView>()!.Button.Cooldown.Object.Active);
        pupil.PlayUntil<ClickAttackEnemyCPListener>();
    }

    [Fact]
    public void A_list_that_is_stopped_in_the_dash_lesson_lets_the_match_go_on()
    {
        var pupil = new Pupil(visit, Hands.Pad);
        pupil.PlayUntil<DashCPListener>();
        Visit.Get<StopCheckpointsExecutionSignal>().Dispatch();
        AssertNothingIsShown();
        pupil.PlayFirstMatch();
        Assert.True(KelSimulation.IsGameWon);
    }

    [Fact]
    public void Each_lesson_refuses_the_wrong_attack_and_says_why_on_whatever_device_comes_next()
    {
        var pupil = new Pupil(visit, Hands.KeysAndMouse);
        pupil.PlayUntil<ClickAttackEnemyCPListener>();
        var weapon = Show.Scenes.Find<WeaponJoystickView>()!;
        AssertRefused("The bow finds them.", () =>
        {
            var (finger, middle) = (Show.Pointers.NewTouch(), weapon.Place.ScreenArea.Center);
            Show.Pointers.Down(finger, middle);
            Show.Pointers.Up(finger, middle + new Vector2(0, 90));
        });
        pupil.Hands = Hands.Pad;
        pupil.PlayUntil<DragAttackEnemyCPListener>();
        AssertRefused("first, then shoot.", () => pupil.Tap(Key.PadWest));
        Assert.Same(LessonKeys.Aim.Pad, Show.Scenes.Find<LessonSignsView>()!.Shown);
        AssertRefused("first, then shoot.", () => pupil.Tap(Key.J, Key.L));
        Assert.Same(LessonKeys.Aim.Keyboard, Show.Scenes.Find<LessonSignsView>()!.Shown);
        pupil.Hands = Hands.Keys;
        pupil.PlayUntil<SpellCPListener>();
        foreach (var key in (Key[])[Key.J, Key.MouseLeft, Key.PadTriggerRight])
            AssertRefused("now.", () => pupil.Tap(key));
        pupil.Hands = Hands.KeysAndMouse;
        pupil.PlayFirstMatch();
        Assert.True(KelSimulation.IsGameWon);
    }

    [Fact]
    public void A_mouse_button_that_is_held_from_before_the_attack_lesson_finds_the_skeletons_by_itself()
    {
        var pupil = new Pupil(visit, Hands.KeysAndMouse);
        pupil.PlayUntil<GoForwardAfterDashListener>();
        Show.Devices.MousePosition = Show.Canvases.ScreenSize * new Vector2(0.5f, 0.3f);
        Show.Devices.Press(Key.MouseLeft);
        pupil.Hands = Hands.Pad;
        pupil.PlayUntil<ClickAttackEnemyCPListener>();
        RunTo(pupil, static () => Pupil.FindEnemy()!.Value.Length() < 3);
        visit.Wait(static () => Pupil.Lesson is GoForwardAfterClickAttackListener);
    }

    [Fact]
    public void Lessons_whose_lines_were_crossed_early_are_over_at_once()
    {
        var pupil = new Pupil(visit, Hands.Pad);
        pupil.PlayUntil<ClickAttackEnemyCPListener>();
        var progress = Pupil.Get<FirstMatchProgress>();
        RunTo(pupil, () => progress.HasCrossed(TutorialTriggerId.UseSpellTrigger));
        Assert.IsType<ClickAttackEnemyCPListener>(Pupil.Lesson);
        KillSkeletons(3);
        Assert.IsType<ClickAttackEnemyCPListener>(Pupil.Lesson);
        KillSkeletons(5);
        Assert.IsType<SpellCPListener>(Pupil.Lesson);
        pupil.PlayFirstMatch();
        Assert.True(KelSimulation.IsGameWon);
    }

    [Fact]
    public void A_skeleton_that_was_left_behind_does_not_hold_up_the_last_lesson()
    {
        var pupil = new Pupil(visit, Hands.Pad);
        pupil.PlayUntil<ClickAttackEnemyCPListener>();
        RunTo(pupil, static () => Pupil.Get<FirstMatchProgress>().HasCrossed(TutorialTriggerId.UseSpellTrigger));
        KillSkeletons(10, spared: 1);
        Assert.IsType<GoForwardAfterSpellListener>(Pupil.Lesson);
    }

    [Fact]
    public void A_player_who_runs_past_every_skeleton_meets_the_big_one_with_all_buttons()
    {
        var pupil = new Pupil(visit, Hands.Keys);
        pupil.PlayUntil<ClickAttackEnemyCPListener>();
        RunTo(pupil, static () => Pupil.Lesson is FightWithLastEnemyListener);
        Assert.Equal((0, "Dash Spell Weapon"), (Pupil.Get<FirstMatchProgress>().Kills, VisibleButtons()));
        pupil.PlayFirstMatch();
        Assert.True(KelSimulation.IsGameWon);
        AssertNothingIsShown();
    }

    [Fact]
    public void A_player_who_presses_everything_in_every_lesson_still_gets_through()
    {
        var pupil = new Pupil(visit, Hands.KeysAndMouse);
        var keys = Enum.GetValues<Key>().Except([Key.None, Key.Escape, Key.PadStart]).Where(key => key is < Key.F1 or > Key.F12).ToArray();
        var luck = new Random(5);
        pupil.PlayUntil<MovementCPListener>();
        while (Pupil.Lesson is { } lesson)
        {
            for (var press = 0; press < 12 && !KelSimulation.IsGameOver; press++)
                pupil.Tap(luck.GetItems(keys, 14));
            pupil.Hands = luck.GetItems(Enum.GetValues<Hands>(), 1)[0];
            pupil.PlayUntil(() => Pupil.Lesson != lesson);
        }
        pupil.PlayFirstMatch();
        Assert.True(KelSimulation.IsGameWon);
    }

    [Fact]
    public void A_fallen_hero_is_no_kill_and_his_loss_ends_the_lessons()
    {
        new Pupil(visit, Hands.Keys).PlayUntil<ClickAttackEnemyCPListener>();
        Kill(GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value);
        Assert.Equal(0, Pupil.Get<FirstMatchProgress>().Kills);
        visit.Wait(static () => Visit.TopWindow is GameOverWindow);
        AssertNothingIsShown();
        Assert.Equal(TutorialStep.None, Visit.Get<PlayerSaveModel>().TutorialStep);
    }

    /// <summary>The tests draw 20 frames a second. Lowering twice would not show here, so the verdicts are counted.</summary>
    [Fact]
    public void A_slow_machine_is_judged_once_at_the_end_of_the_match()
    {
        var pupil = new Pupil(visit, Hands.Pad);
        pupil.PlayUntil<FightWithLastEnemyListener>();
        var (settings, verdicts) = (Visit.Get<QualitySettingsModel>(), 0);
        settings.SetGraphicsQuality(GraphicsQuality.High);
        Pupil.Get<StopCountingAverageFrameTimeSignal>().AddListener(() => verdicts++);
        pupil.PlayFirstMatch();
        Visit.Get<StopCheckpointsExecutionSignal>().Dispatch();
        Assert.Equal((1, GraphicsQuality.Low, FPSLimit._30), (verdicts, settings.GraphicsQuality, settings.FPSLimit));
    }

    private static string VisibleButtons() => string.Join(' ', Show.Scenes.FindAll<JexJoystick>()
        .Where(joystick => joystick is not MovementJoystickView && joystick.Object.Get<CanvasGroup>() is not { Alpha: 0 })
        .Select(joystick => joystick.Object.Name).Order());

    private static void AssertLesson(LessonKeys keys, Hands hands, string tip, string buttons)
    {
        Assert.Same(hands == Hands.Pad ? keys.Pad : keys.Keyboard, Show.Scenes.Find<LessonSignsView>()!.Shown);
        Assert.StartsWith(tip, Show.Scenes.Find<TutorialTipView>()!.Text);
        Assert.NotNull(Show.Scenes.Find<TutorialHandView>());
        Assert.Equal(buttons, VisibleButtons());
    }

    private void AssertNothingIsShown()
    {
        visit.Wait(0.6);
        Assert.Null(Pupil.Lesson);
        Assert.Null(Show.Scenes.Find<TutorialTipView>());
        Assert.Null(Show.Scenes.Find<TutorialHandView>());
        Assert.Null(Show.Scenes.Find<LessonSignsView>()!.Shown);
    }

    private void AssertRefused(string why, Action press)
    {
        var text = Show.Scenes.Find<TutorialInfoText>()!;
        visit.Wait(() => text.Text is null);
        var shots = 0;
        var listener = new object();
        SimRunner.Events.Subscribe<EventProjectileCreated>(listener, _ => shots++);
        press();
        visit.Wait(0.6);
        SimRunner.Events.Unsubscribe(listener);
        Assert.EndsWith(why, text.Text);
        Assert.Equal(0, shots);
    }

    /// <summary>Keeps to one side of the path, past the skeletons that stand on it.</summary>
    private void RunTo(Pupil pupil, Func<bool> condition)
    {
        visit.Wait(() =>
        {
            pupil.Walk(Vector2.Normalize(new Vector2((Pupil.FindEnemy() is { Y: > -1 and < 3 } ? 2.5f : 0) - Pupil.Place.X, 1)));
            return condition();
        });
        pupil.Walk(Vector2.Zero);
        visit.Wait(0.2);
    }

    /// <summary>Kills skeletons in the order in which they stand along the path, without the first ones, which are spared.</summary>
    private void KillSkeletons(int count, int spared = 0)
    {
        var frame = KelSimulation.Frame!;
        var skeletons = new List<(EntityHandle Entity, Fixed Z)>();
        foreach (var (entity, _, transform) in frame.FilterAlive<Npc, SimTransform>())
            skeletons.Add((entity, transform.Value.Position.Z));
        Kill([.. skeletons.OrderBy(skeleton => skeleton.Z).Skip(spared).Take(count).Select(skeleton => skeleton.Entity)]);
    }

    /// <summary>Strikes while a tick's events are delivered; events raised between two ticks would reach no listener.</summary>
    private void Kill(params EntityHandle[] victims)
    {
        var listener = new object();
        SimRunner.Events.Subscribe<EventEmojiSelected>(listener, _ => Array.ForEach(victims,
            victim => new Attack(EntityHandle.None, 10_000, DamageType.Inevitable).AddSingleTarget(victim).Perform(KelSimulation.Frame!)));
        KelSimulation.SendCommand(new ShowEmojiCommand());
        visit.Wait(1.5);
        SimRunner.Events.Unsubscribe(listener);
    }
}
