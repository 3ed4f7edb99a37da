/*
 * Plays single perks and small sets of them on a PracticeGround and compares damage, health, times
 * or positions with figures worked out by hand. Take gives a perk, and After, AtHealth and Hurt
 * act on the same running ground, so the order of calls in a chain is the timeline of the test.
 * Where several results are compared at once, they too are gathered from left to right.
 */
using static Cairnfall.Sim.HeroPerkId;
using static Cairnfall.Sim.Tests.Perks.Scenes;

namespace Cairnfall.Sim.Tests.Perks;

/// <summary>How perks behave over time and at their limits. PromisesTest has the plain effect of each.</summary>
public class HeroPerksTest
{
    [Fact]
    public void The_glass_charm_mends_25_seconds_after_the_hit_that_broke_it()
    {
        using var ground = new PracticeGround(HeroId.Warrior).Take(NullShield);
        // The hits fall at about 0, 2, 24.5 and 25 seconds. The first and the last are swallowed,
        // so hits on the broken charm do not start its wait again.
        Assert.Equal([0, 100, 100, 0], [ground.Hurt(), ground.After(2).Hurt(), ground.After(22.5).Hurt(), ground.After(0.5).Hurt()]);
    }

    /// <summary>6 % a hit up to 30; after 15 quiet seconds it loses a step every third second.</summary>
    [Fact]
    public void The_stacking_shield_grows_to_its_cap_decays_when_left_alone_and_is_lost_by_death()
    {
        using var ground = new PracticeGround(HeroId.Warrior).Take(StackingShield);
        var since = ground.Frame.Number;
        var steps = ground.Hear<EventUpdateStackingShield>(step => $"{(step.Tick - since) / 30}s {step.damageReduction}");
        for (var i = 0; i < 6; i++)
            ground.Hurt();
        // The hit at 22 seconds stops the decay at 18 and restarts the quiet time: 22 + 15 + 3
        // puts the next loss at 40. At the end the killing blow still adds a step, to 12, before
        // death sets 0.
        ground.After(22).Hurt();
        ground.After(30).Hurt();
        ground.Kill(ground.Hero);
        ground.Revive();
        Assert.Equal(
            "0s 6, 0s 12, 0s 18, 0s 24, 0s 30, 0s 30, 18s 24, 21s 18, 22s 24, 40s 18, 43s 12, 46s 6, 49s 0, 52s 6, 52s 12, 52s 0",
            string.Join(", ", steps));
        Assert.Equal(100, ground.After(3.1).Hurt());
    }

    [Theory]
    [InlineData(1, 5)]
    [InlineData(7, 7)]
    public void Rage_lasts_five_seconds_and_as_long_as_health_is_low(int healedAfter, int seconds)
    {
        using var ground = new PracticeGround(HeroId.Warrior).Take(HeroRageOnLowHp);
        Assert.False(ground.AtHealth(36).Has(ground.Hero, ModifierType.HeroRage));
        ground.AtHealth(35).After(healedAfter).AtHealth(80);
        // Healed after 1 second, rage runs on for about 4 more, 5 in all; healed after 7, it ends
        // with the healing and adds about 0.
        Assert.Equal(seconds, healedAfter + ground.SecondsWhile(() => ground.Has(ground.Hero, ModifierType.HeroRage)), 0.15);
    }

    [Fact]
    public void A_hero_is_resurrected_once_and_keeps_its_other_perks()
    {
        using var log = new LogLines(LogLevel.Error);
        using var ground = new PracticeGround(HeroId.Warrior).Take(HeroResurrection).Take(NullShield).Take(MoreHp);
        ground.Then(frame => frame.Global.heroWasRevived = true).Kill(ground.Hero);
        Assert.False(FinishGameSystem.CheckIfAllHeroesDied(ground.Frame));
        Assert.Equal(2, ground.SecondsWhile(() => ground.HeroHealth == 0), 0.1);
        // Half of the maximum, which is 990 raised by 30 %: 643.5. Without MoreHp it would be 495.
        Assert.Equal(990 * 1.3 / 2, ground.HeroHealth, 0.1);
        Assert.True(ground.After(23.1).Has(ground.Hero, ModifierType.NullShieldPerk));
        ground.Kill(ground.Hero);
        Assert.True(FinishGameSystem.CheckIfAllHeroesDied(ground.After(5).Frame));
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void An_arrow_skips_once_and_to_the_nearest_enemy()
    {
        using var ground = new PracticeGround(HeroId.Hunter).Take(ArrowRicochet);
        // From the first target the third is about 2.2 away and the second 3.6. The fourth is 3.2
        // from the third and stays unhurt, which shows that there is no second skip.
        EntityHandle[] targets = [ground.Target(0, 3), ground.Target(-3, 5), ground.Target(2, 4), ground.Target(3, 7)];
        ground.Attack(seconds: 2);
        Assert.Equal([36, 0, 22, 0], targets.Select(target => Math.Round(ground.Lost(target))));
    }

    [Theory]
    [InlineData(4, "180 270 0 90")]
    [InlineData(0, "")]
    [InlineData(-1, "")]
    public void The_ring_of_arrows_is_even_and_begins_behind_the_hero(int count, string angles)
    {
        using var ground = new PracticeGround(HeroId.Hunter).Take(ArrowsShotOnDash);
        ground.Do(frame => ground.Component<HeroPerksComponent>().SetPerkParameter(frame, ArrowsShotOnDash, ParameterType.Count, count));
        var flights = ground.Dashed().All<ProjectileComponent>().Select(arrow => ground.Frame.Get<ProjectileComponent>(arrow).direction);
        // Atan2 with X first puts 0 degrees on the positive Z axis; adding 360 turns -90 into 270.
        var degrees = flights.Select(way => Math.Round(Math.Atan2(way.X.Raw, way.Z.Raw) / Math.PI * 180 + 360) % 360);
        Assert.Equal(angles, string.Join(' ', degrees));
    }

    [Fact]
    public void Two_hits_in_one_tick_release_one_wave_that_pushes_and_a_trap_releases_none()
    {
        using var ground = new PracticeGround(HeroId.Hunter).Take(HeroPerkId.WaveAfterDamage);
        var (near, far) = (ground.AddSleeper(NpcId.Skeleton, 0, 2), ground.Target(0, -4));
        ground.Hit(ground.Add("things/crate", 5, 0), ground.Hero, 10, DamageType.EnviroMechanic);
        ground.After(0.2).Do(frame =>
        {
            new Attack(near, 10, Blow).AddSingleTarget(ground.Hero).Perform(frame);
            new Attack(far, 10, Blow).AddSingleTarget(ground.Hero).Perform(frame);
        });
        // Two waves would cost the near one 72. The far one struck too, but loses nothing at 4
        // units away.
        Assert.Equal((36, 0), (ground.After(0.3).Lost(near), ground.Lost(far)));
        Assert.True(ground.PlaceOf(near).Z > 2.5, $"the skeleton stands at {ground.PlaceOf(near)}");
    }

    [Fact]
    public void The_kill_of_an_ally_counts_for_its_hero()
    {
        using var ground = new PracticeGround(HeroId.Shaman).Take(PermanentLifeBoost).Take(RiseFromDead).AtHealth(50);
        // The ally strikes, yet the hero's maximum grows, with its health still at half, and a
        // second ally rises.
        ground.Hit(ground.AddAlly(), ground.Target(0, 5), Tough);
        Assert.Equal((332.5, 665, 2), (ground.HeroHealth, ground.HeroMaxHealth, ground.All<AllyNPC>().Count));
    }

    [Fact]
    public void A_shorter_cooldown_by_equipment_survives_a_perk_that_is_taken_before_the_first_cast()
    {
        using var ground = new PracticeGround(HeroId.Hunter, equipment: Item(ItemEffectId.CooldownReduction, 20));
        // Both cuts multiply: 10 * 0.8 * 0.7 is 5.6 seconds, where adding them up would give 5.
        Assert.Equal(10 * 0.8 * 0.7, ground.Take(SkillCooldownDecrease).SpellWait(), 0.1);
    }
}
