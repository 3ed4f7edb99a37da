/*
 * Sets enemies beside the hero in a running match and checks how HUDs, damage numbers, skill
 * buttons and aiming get along with them. Meet brings the enemies in, InTick deals damage inside a
 * simulation tick, and Until draws on until a condition holds. Conditions often move the enemy or
 * the button themselves, so the arrangement is renewed at each check.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// <summary>The HUDs of enemies around the local hero.</summary>
public sealed class CrowdTests : Arena
{
    [Fact]
    public void Only_the_hurt_wear_a_bar_and_it_fades_over_the_hero_and_is_culled_off_screen()
    {
        var enemy = Meet(NpcId.Skeleton, isChampion: false, away: 5);
        Until(() => HudOf(enemy) is { Enabled: true });
        var hud = HudOf(enemy)!;
        var group = hud.Object.GetFirstBelow<CanvasGroup>()!;
        var animation = KelEntityViewUpdater.ViewOf(enemy)!.Object.GetFirstBelow<NPCAnimationController>()!;
        Assert.Equal(0, group.Alpha);
        InTick(() => new Attack(Hero, 5, DamageType.Inevitable).AddSingleTarget(enemy).Perform(Frame));
        Until(() => group.Alpha == 1);
        // A higher sibling index is drawn later, so the hero's own HUD lies over the enemy's.
        Assert.True(HudOf(Hero)!.Object.Parent!.SiblingIndex > hud.Object.Parent!.SiblingIndex);

        // One unit behind the hero the bar fades. At 45 units ahead, HUD and animation are both
        // switched off, and at 5 they must come back with the bar in full.
        UntilAt(-1, () => group.Alpha < 0.5f);
        UntilAt(45, () => !hud.Enabled && !animation.Enabled);
        UntilAt(5, () => hud.Enabled && animation.Enabled && group.Alpha == 1);

        // Sets the place anew before each check, so that the enemy's own steps cannot carry it
        // away.
        void UntilAt(int ahead, Func<bool> condition) => Until(() =>
        {
            Frame.Get<SimTransform>(enemy).Position = HeroPlace + FixedVec3.Forward * ahead;
            return condition();
        });
    }

    /// <summary>The number of an enemy beside a champion, who is taller, would rise into the champion's bar.</summary>
    [Fact]
    public void Numbers_keep_clear_of_a_champions_bar()
    {
        var champion = Meet(NpcId.Skeleton, isChampion: true, away: 3, isAwake: false);
        var enemy = Meet(NpcId.Skeleton, isChampion: false, away: 3, isAwake: false);
        // Moves the enemy 0.2 units farther back, so that the two do not stand on the same spot.
        Frame.Get<SimTransform>(enemy).Position.Z += Fixed.Ratio(1, 5);
        // Until the camera no longer moves.
        Wait(4);
        InTick(() => new Attack(Hero, 5, DamageType.Inevitable).AddSingleTarget(enemy).Perform(Frame));
        var number = Show.Scenes.Find<HitpointsView>()!;
        // The number needs time to rise towards the bar before its place says anything.
        Wait(0.4);
        var bar = HudOf(champion)!.Object.GetFirstBelow<HealthBarView>()!.Object.Get<Rect>()!.ScreenArea;
        var seen = GameplayAPI.MainCamera!.ToViewport(number.Object.Position);
        // The viewport runs from 0 to 1, so it is scaled by the screen's size to compare with the
        // bar's area.
        var place = new Vector2(seen.X, seen.Y) * Show.Canvases.ScreenSize;
        Assert.False(bar.Grow(15).Contains(place));
    }

    [Fact]
    public void A_skill_button_fades_over_an_enemy_and_waits_for_a_moment_before_it_comes_back()
    {
        var enemy = Meet(NpcId.Skeleton, isChampion: false, away: 5);
        var dash = Show.Scenes.Find<DashJoystickView>()!;
        var look = dash.JoystickRect.Object.Get<CanvasGroup>()!;
        Assert.Equal(1, look.Alpha);
        Until(() =>
        {
            var seen = GameplayAPI.MainCamera!.ToViewport(Frame.Get<SimTransform>(enemy).Position.ToStage());
            // Keeps the button's centre anchored on the enemy, wherever the camera sees it.
            dash.Place.PinCenter(new(seen.X, seen.Y), 0, 0, 112, 112);
            return look.Alpha < 0.5f;
        });
        dash.Place.PinCenter(default, 0, 0, 112, 112);
        var left = Show.Clock.Now;
        Until(() => look.Alpha == 1);
        // Measured from the moment the button leaves the enemy, so the time holds both the wait
        // and the fading in.
        Assert.InRange(Show.Clock.Now - left, 0.7, 1.1);
    }

    [Fact]
    public void A_click_on_an_enemys_feet_aims_at_the_enemy()
    {
        var enemy = Meet(NpcId.Skeleton, isChampion: false, away: 5, isAwake: false);
        var weapon = Show.Scenes.Find<WeaponJoystickView>()!;
        // The loading picture would catch the click.
        Until(() => Show.Canvases.FindAt(Show.Canvases.ScreenSize / 2) is null);
        Show.Devices.Press(Key.MouseLeft);
        Until(() =>
        {
            // Holds the enemy 3 units to the hero's right, so aiming at it means a direction close
            // to UnitX, although the cursor is at its feet.
            Frame.Get<SimTransform>(enemy).Position = HeroPlace + new FixedVec3(3, 0, 0);
            var feet = GameplayAPI.MainCamera!.ToViewport(Frame.Get<SimTransform>(enemy).Position.ToStage());
            Show.Devices.MousePosition = new Vector2(feet.X, feet.Y) * Show.Canvases.ScreenSize;
            return weapon.IsDragged && Vector2.Distance(weapon.Direction, Vector2.UnitX) < 0.1f;
        });
    }

    private static void Wait(double seconds)
    {
        var end = Show.Clock.Now + seconds;
        Until(() => Show.Clock.Now >= end);
    }

    /// <summary>
    /// Null while the entity has no HUD, which callers use to wait for one.
    /// </summary>
    private static HudView? HudOf(EntityHandle entity)
        => Show.Scenes.FindAll<HudView>().FirstOrDefault(hud => hud.EntityRefProxy.ValueUnsafe == entity);
}
