/*
 * Presses keys, mouse buttons, pad controls and fingers in a practice match and reads what arrives
 * as the hero's input in the simulation. Every test starts with the match loaded, the window
 * focused and the mouse resting away from the hero. Hear puts the input of the last tick into
 * words such as "walk 90 Weapon aimed", and most tests press something, wait a few ticks and
 * compare these words. Other tests follow the health bar, the signs on buttons and the memory used
 * while aiming.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// <summary>From a key press to the hero's input, in a running match.</summary>
public sealed class KeysTests : IDisposable
{
    private const double Tick = 1 / 30.0;

    /// <summary>
    /// Outlives a single visit, so that a second match can find what the first one saved.
    /// </summary>
    private readonly MemoryDisk disk = new();
    /// <summary>
    /// Not read-only, because one test ends its match and starts another; Dispose then closes the
    /// last.
    /// </summary>
    private Visit visit;

    public KeysTests()
    {
        visit = Start();
        // The health bar alone is not enough: while the loading screen covers the middle, it could
        // still catch clicks.
        visit.Wait(() => Show.Scenes.Find<HealthBarView>() is not null && TopIsFree());
        Show.Life.SetFocus(true);
        // Above and to the right of the hero, who stands in the middle.
        Show.Devices.MousePosition = Show.Canvases.ScreenSize * new Vector2(0.7f, 0.8f);
    }

    public void Dispose() => visit.Dispose();

    [Fact]
    public void Everything_that_can_be_pressed_reaches_the_hero()
    {
        (string Keys, string Heard)[] cases =
        [
            ("W", "walk 0"), ("W D", "walk -45"), ("Left", "walk 90"), ("W S", ""),
            ("J", "Weapon"), ("MouseLeft", "Weapon aimed"), ("A MouseLeft", "walk 90 Weapon aimed"),
            ("PadTriggerRight", "Weapon"), ("J Shift Right", "Weapon aimed"),
        ];
        // All cases share one match, so each releases its keys and must hear silence before the
        // next begins. The keys stand on both sides of the comparison only to name the case in a
        // failure. Angles count from straight up, with left positive: W is 0, Left 90 and W with D
        // -45, while W with S cancels out.
        foreach (var (keys, heard) in cases)
        {
            var pressed = keys.Split(' ').Select(Enum.Parse<Key>).ToList();
            pressed.ForEach(Show.Devices.Press);
            visit.Wait(4 * Tick);
            Assert.Equal((keys, heard), (keys, Hear()));
            pressed.ForEach(Show.Devices.Release);
            visit.Wait(4 * Tick);
            Assert.Equal((keys, ""), (keys, Hear()));
        }
    }

    [Fact]
    public void Whoever_dashes_while_he_shoots_goes_on_shooting()
    {
        // Both keys stay down to the end, so the words heard after the dash come from the same
        // presses as before it.
        Show.Devices.Press(Key.MouseLeft);
        Show.Devices.Press(Key.D);
        visit.Wait(4 * Tick);
        var from = Place();
        Show.Devices.Press(Key.Space);
        Show.Devices.Release(Key.Space);
        visit.Wait(0.35);
        // Far enough in 0.35 seconds to be a dash to the right, and not so far that it could be
        // two.
        Assert.InRange(Place().X - from.X, 4, 8);
        Assert.Equal("walk -90 Weapon aimed", Hear());
    }

    [Fact]
    public void Whoever_walks_with_keys_shoots_where_the_stick_lies_and_at_enemies_behind_buttons()
    {
        var (walking, dash) = (Show.Scenes.Find<MovementJoystickView>()!, Show.Scenes.Find<DashJoystickView>()!);
        // Before any key is used, the stick under the mouse takes the click, so no attack is
        // heard. Once W was pressed, the same click is a shot.
        Assert.Equal("", Click(walking));
        Show.Devices.Press(Key.W);
        visit.Wait(4 * Tick);
        Show.Devices.Release(Key.W);
        Assert.Equal("Weapon aimed", Click(walking));
        Assert.Equal("Dash", Click(dash));
        // The point on the ground that the player sees behind the dash button, found from the
        // button's middle as a share of the screen.
        var behind = GameplayAPI.MainCamera!.OnGround(dash.Place.ScreenArea.Center / Show.Canvases.ScreenSize, 0)!.Value;
        NpcFactory.CreateNpc(KelSimulation.Frame!, NpcId.Skeleton, isChampion: false,
            new(Fixed.FromStage(behind.X), 0, Fixed.FromStage(behind.Z)), FixedQuat.Identity,
            new AggroData { isAggressive = false, aggroTriggerId = -1 }, forcedLevel: 1);
        // The same click that dashed a moment ago now shoots, since an enemy stands under the
        // mouse.
        Assert.Equal("Weapon aimed", Click(dash));

        // Clicks on the middle of a joystick and returns what was heard while the button was down.
        // The mouse rests there for two ticks before the press, and the half second after the
        // release lets a dash or shot end before the next click.
        string Click(JexJoystick joystick)
        {
            Show.Devices.MousePosition = joystick.Place.ScreenArea.Center;
            visit.Wait(2 * Tick);
            Show.Devices.Press(Key.MouseLeft);
            visit.Wait(4 * Tick);
            var heard = Hear();
            Show.Devices.Release(Key.MouseLeft);
            visit.Wait(0.5);
            return heard;
        }
    }

    [Fact]
    public void Whoever_walks_and_aims_keeps_both_directions_while_the_window_is_resized()
    {
        Show.Devices.LeftStick = new(0, 1);
        Show.Devices.RightStick = new(-1, 0);
        Show.Devices.Press(Key.PadTriggerRight);
        visit.Wait(4 * Tick);
        foreach (var width in (int[])[1900, 1500, 900, 1700])
        {
            Show.Current.Screen = new Blank(width, 1000);
            // Looks at every tick after the change, since a direction lost for a single tick would
            // be gone again in a later look.
            for (var tick = 0; tick < 3; tick++)
            {
                visit.Wait(Tick);
                // Hear tells only that the shot is aimed, not where, so the direction itself is
                // compared with the right stick's.
                var aim = Sim.Hero.GetInput(KelSimulation.Frame!, Hero).AttackDirection.ToStage();
                Assert.Equal((width, "walk 0 Weapon aimed"), (width, Hear()));
                Assert.InRange(Vector2.Distance(aim, new(-1, 0)), 0, 0.05);
            }
        }
    }

    [Fact]
    public void Whoever_changes_from_J_to_the_mouse_in_one_frame_goes_on_shooting()
    {
        Show.Devices.Press(Key.J);
        visit.Wait(4 * Tick);
        // No frame runs between the release and the next press, so the game sees both changes at
        // once.
        Show.Devices.Release(Key.J);
        Show.Devices.Press(Key.MouseLeft);
        visit.Wait(4 * Tick);
        Assert.Equal("Weapon aimed", Hear());
    }

    [Fact]
    public void A_keyboard_player_still_aims_with_Shift_after_a_dash_with_space()
    {
        // The weapon key and then the dash key, each released and left to finish, so that nothing
        // of them is heard at the end.
        foreach (var key in (Key[])[Key.J, Key.Space])
        {
            Show.Devices.Press(key);
            visit.Wait(4 * Tick);
            Show.Devices.Release(key);
            visit.Wait(0.5);
        }
        Show.Devices.Press(Key.Shift);
        Show.Devices.Press(Key.D);
        visit.Wait(4 * Tick);
        // With Shift held, D turns the aim instead of walking, and without an attack key nothing
        // is heard.
        Assert.Equal("", Hear());
    }

    [Fact]
    public void Keys_alone_hit_an_enemy_that_stands_between_two_of_their_directions()
    {
        // Seen from the hero, this lies about 22 degrees above the right, between Right at 0 and
        // Right with Up at 45 degrees.
        var enemy = new FixedVec3(5, 0, 2);
        NpcFactory.CreateNpc(KelSimulation.Frame!, NpcId.Skeleton, isChampion: false, HeroPlace + enemy, FixedQuat.Identity,
            new AggroData { isAggressive = false, aggroTriggerId = -1 }, forcedLevel: 1);
        foreach (var key in (Key[])[Key.J, Key.Shift, Key.Right])
            Show.Devices.Press(key);
        visit.Wait(4 * Tick);

        var aim = Vector2.Normalize(Sim.Hero.GetInput(KelSimulation.Frame!, Hero).AttackDirection.ToStage());
        // Lengths are taken out first, so only the directions count: the aim must point at the
        // enemy, about (0.93, 0.37), and not straight right.
        Assert.InRange(Vector2.Distance(aim, Vector2.Normalize(new(5, 2))), 0, 0.05);
    }

    [Fact]
    public void The_next_match_names_the_keys_of_the_last()
    {
        // On an empty disk no key has been used yet, so the button carries no sign.
        Assert.Equal("", WeaponSign());
        Show.Devices.Press(Key.J);
        visit.Wait(4 * Tick);
        Assert.Equal("J", WeaponSign());
        // The first match is quit and given a tick before it is disposed, and only then does the
        // second start on the same disk.
        Show.Life.Quit();
        visit.Wait(Tick);
        visit.Dispose();

        visit = Start();

        visit.Wait(() => Show.Scenes.Find<WeaponJoystickView>() is not null);
        visit.Wait(Tick);
        // No key was pressed in this match, so the sign can come only from what the disk kept.
        Assert.Equal("J", WeaponSign());

        static string WeaponSign() => Show.Scenes.Find<WeaponJoystickView>()!.Button.KeySign.Text;
    }

    [Fact]
    public void One_finger_walks_while_another_aims_the_dash()
    {
        var (walking, dash) = (Show.Scenes.Find<MovementJoystickView>()!, Show.Scenes.Find<DashJoystickView>()!);
        // Three ways to end the same aim, of which only letting go may dash. Each round starts
        // with new fingers and must leave both sticks free and the pointer gone for the next.
        foreach (var (end, dashes) in new[] { ("cancel", false), ("lose focus", false), ("let go", true) })
        {
            var (left, right) = (Finger(walking, new(0, 1)), Finger(dash, new(-1, 0)));
            visit.Wait(4 * Tick);
            Assert.Equal("walk 0 Dash aimed", Hear());
            Assert.NotNull(Show.Scenes.Find<DirectionSkillPointer>());

            var from = Place();
            if (end == "cancel")
                Show.Pointers.Move(right, dash.CancelBehaviour.CancelRect!.ScreenArea.Center);
            if (end == "lose focus")
                Show.Life.SetFocus(false);
            // The finger is lifted in all three rounds, so in the first two the lift itself must
            // not set off the dash.
            Show.Pointers.Up(right, right.Position);
            Show.Pointers.Up(left, left.Position);
            visit.Wait(0.4);
            // The dash is aimed to the left and the other finger walks straight up, so a fall in X
            // can come only from the dash.
            Assert.Equal((end, dashes), (end, from.X - Place().X > 3));
            Assert.Equal("", Hear());
            Assert.Equal((false, false), (walking.IsPressed, dash.IsPressed));
            Assert.Null(Show.Scenes.Find<DirectionSkillPointer>());
        }
    }

    [Fact]
    public void Whoever_leaves_the_window_while_he_aims_keeps_his_skill()
    {
        // Leaving comes first, because the spell that is cast in the second round goes on cooldown
        // and would no longer be ready.
        foreach (var leaves in new[] { true, false })
        {
            Show.Devices.Press(Key.K);
            visit.Wait(4 * Tick);
            Assert.Equal("Spell", Hear());
            // Losing focus comes before the release, so the release must not cast. In the second
            // round the focus is set and the release casts.
            Show.Life.SetFocus(!leaves);
            Show.Devices.Release(Key.K);
            visit.Wait(0.4);
            Assert.Equal((leaves, leaves), (leaves, IsSpellReady()));
        }

        static bool IsSpellReady()
        {
            var frame = KelSimulation.Frame!;
            return frame.Get<SpellScroll>(GameplayAPI.LocalPlayerModel!.HeroComponent!.Value.spellScrollRef).IsCooldownCompleted(frame);
        }
    }

    [Fact]
    public void The_bar_over_a_hero_follows_at_once()
    {
        var bar = Show.Scenes.FindAll<HealthBarView>().Single(bar => bar.OverallLabel is not null);
        Assert.Equal("700", bar.OverallLabel!.Text);
        // A reference into the frame, so what is written through it changes the hero himself and
        // not a copy.
        ref var health = ref KelSimulation.Frame!.Get<LivingObject>(Hero);
        health.SetCurrentHealth(KelSimulation.Frame!, 350);
        // Shorter than one tick of a thirtieth of a second, so the bar may not lag behind by an
        // animation.
        visit.Wait(0.02);
        Assert.Equal("350", bar.OverallLabel.Text);
        Assert.Equal(0.5f, bar.HealthBar!.MainSlider.Value);
        health._maxHealth = 1400;
        visit.Wait(0.02);
        // The health stays at 350 while the maximum doubles from 700 to 1400, so the bar falls
        // from a half to a quarter.
        Assert.Equal(0.25f, bar.HealthBar.MainSlider.Value);
    }

    [Fact]
    public void The_menu_names_the_health_that_the_bar_over_a_hero_shows()
    {
        var bar = Show.Scenes.FindAll<HealthBarView>().Single(bar => bar.OverallLabel is not null);
        var heroes = Visit.Get<HeroModel>();
        // One number written out, so that the comparison below cannot pass merely because both
        // sides are wrong alike.
        Assert.Equal(770, heroes.GetHeroDetailsForLevel(HeroId.Hunter, 2).Health);
        foreach (var hero in (HeroId[])[HeroId.Hunter, HeroId.Warrior, HeroId.Wizard, HeroId.Shaman])
        {
            for (var level = 1; level <= 40; level++)
            {
                // Without animation the label has its text at once, so no frame is needed between
                // the 160 comparisons.
                bar.ChangeHealthValue(heroes.GetHeroViewConfig(hero).HeroConfig!.GetHealthValue(level).ToStage(), animate: false);
                Assert.Equal(bar.OverallLabel!.Text, $"{heroes.GetHeroDetailsForLevel(hero, level).Health}");
            }
        }
    }

    /// <summary>Aiming and the hero's HUD allocate nothing on top of the match itself.</summary>
    [Fact]
    public void Controls_make_no_garbage_while_somebody_aims()
    {
        var dash = Show.Scenes.Find<DashJoystickView>()!;
        var finger = Finger(dash, new(0, 1));
        // Moves the finger between the middle and the rim on every other frame, so the aim changes
        // all the time. This is measured first, because the parts are switched off afterwards.
        var aiming = Garbage(frame => Show.Pointers.Move(finger, dash.Place.ScreenArea.Center + dash.RadiusOnScreen * (frame % 2)));
        Assert.True(dash.IsDragged);
        // With the pointer and the HUD switched off, the second measurement gives what the match
        // allocates by itself; aiming may add ten bytes per frame at most.
        Show.Scenes.Find<SkillPointerController>()!.Object.Active = false;
        Show.Scenes.Find<HudContainerView>()!.Object.Parent!.Active = false;
        Assert.InRange(aiming, 0, Garbage(_ => { }) + 10);
    }

    /// <summary>Bytes per frame once warm, as the least of several samples: the match itself allocates now and then.</summary>
    private static long Garbage(Action<int> touch)
    {
        var least = long.MaxValue;
        for (var moment = 0; moment < 30; moment++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < 10; frame++)
            {
                touch(frame);
                Show.Current.Frame(1 / 60.0);
            }
            // Ten frames make one sample, and the least of 30 drops those in which something else
            // allocated.
            least = long.Min(least, (GC.GetAllocatedBytesForCurrentThread() - before) / 10);
        }
        return least;
    }

    /// <summary>The loading screen is gone.</summary>
    private static bool TopIsFree() => Show.Canvases.FindAt(Show.Canvases.ScreenSize / 2) is null;

    private static EntityHandle Hero => GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value;

    private static FixedVec3 HeroPlace => KelSimulation.Frame!.Get<SimTransform>(Hero).Position;

    private static Vector3 Place() => HeroPlace.ToStage();

    private Visit Start() => Visit.ThatPlays(disk, ["--match", "practice", "--hero", "hunter"]);

    /// <summary>
    /// Puts a new finger on the middle of the stick and moves it by the given share of the radius.
    /// The finger stays down, so the caller has to lift it.
    /// </summary>
    private static Touch Finger(JexJoystick joystick, Vector2 way)
    {
        var touch = Show.Pointers.NewTouch();
        var middle = joystick.Place.ScreenArea.Center;
        Show.Pointers.Down(touch, middle);
        Show.Pointers.Move(touch, middle + way * joystick.RadiusOnScreen);
        return touch;
    }

    /// <summary>The hero's input in the last tick; directions rounded to 5 degrees, since the input has only 8 bits for them.</summary>
    private static string Hear()
    {
        var input = Sim.Hero.GetInput(KelSimulation.Frame!, Hero);
        // An angle of -44.3 becomes -8.86 steps of 5, rounded to -9, and reads as -45.
        var angle = MathF.Round(input.movementAngle.ToStage() / 5) * 5;
        // The skill is named only while the attack is pressed. Trimming comes before the last word
        // is added, so "walk 90 " turns into "walk 90", and no input at all gives an empty string.
        return $"{(input.movementPressed ? $"walk {angle} " : "")}{(input.attackPressed ? $"{input.skillType} " : "")}"
            .TrimEnd() + (input.attackDragged ? " aimed" : "");
    }
}
