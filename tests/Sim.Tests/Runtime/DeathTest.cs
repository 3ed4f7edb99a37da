/*
 * Checks what happens when health runs out and how a hero gets up again. Most tests drive a Fight:
 * Hit, Do and Wait change the match, then Health, IsDead and the Frame show the outcome. One test
 * takes a body from the entity pool of an Arena instead. The expected numbers rest on 30 ticks a
 * second and on the respawn values in FightContent.
 */
using static Cairnfall.Sim.Tests.Fight;

namespace Cairnfall.Sim.Tests;

public class DeathTest
{
    [Fact]
    public void A_hero_killed_mid_dash_comes_back_hittable()
    {
        using var fight = new Fight();
        var hero = fight.AddHero(300);
        int Layer() => fight.Frame.Get<SimCollider>(hero).Layer;
        // The hero dies on the layer of a dash, not on his usual one. A respawn that merely put
        // back the layer held at death would fail the later check for "Hero".
        fight.Do(frame => frame.Get<SimCollider>(hero).Layer = fight.Layers.IndexOf("IgnoreHeroCollision"));
        fight.Hit(Nobody, hero, 500);
        Assert.Equal((fight.Layers.IndexOf("Dead"), true), (Layer(), fight.IsDead(hero)));
        Assert.True(fight.Frame.Global.heroWaitingForRevival);

        // The 50 is a percentage of the maximum: half of 300 gives 150.
        fight.Do(frame => frame.Get<LivingObject>(hero).Respawn(frame, hero, 50));
        Assert.Equal((fight.Layers.IndexOf("Hero"), false, 150), (Layer(), fight.IsDead(hero), (int)fight.Health(hero)));

        // Nothing hurts for three seconds.
        fight.Hit(Nobody, hero, 500);
        Assert.Equal(150, fight.Health(hero));
        fight.Wait(90);
        fight.Hit(Nobody, hero, 50);
        Assert.Equal(100, fight.Health(hero));
    }

    [Fact]
    public void Others_die_for_good_through_all_armor_and_what_belongs_to_a_pool_stays()
    {
        using var fight = new Fight();
        var (skeleton, pooled) = (fight.AddEnemy(100), fight.AddEnemy(100));
        // The pool component decides what death leaves: without it the entity is destroyed, with
        // it the entity stays and carries DeadObject.
        fight.Do(frame => frame.Remove<PoolObjectComponent>(skeleton));
        foreach (var enemy in new[] { skeleton, pooled })
        {
            fight.Give(enemy, ModifierType.Armor);
            fight.Do(frame => DeathMark.UseDeathMark(frame, enemy));
        }
        Assert.False(fight.Frame.Exists(skeleton));
        Assert.True(fight.IsDead(pooled) && fight.Frame.HasNot<Armor>(pooled));
    }

    /// <summary>An ice field may catch an enemy in the very tick in which an arrow kills it.</summary>
    [Fact]
    public void A_slow_that_reaches_a_corpse_does_not_wait_for_its_next_life()
    {
        using var arena = new Arena("a");
        var enemy = arena.Do(frame => EntityPoolSystem.GetEntityFromPool(frame, new(AssetId.Of("arena/body"))));
        // The order matters: Initialize gives the body health to lose, the mark kills it, and only
        // then does the slow arrive. A slow that stuck would still be on the body when the pool
        // hands it out again.
        arena.Do(frame =>
        {
            frame.Get<LivingObject>(enemy).Initialize(frame, 100);
            DeathMark.UseDeathMark(frame, enemy);
            frame.Get<AllModifiersComponent>(enemy).ActivateModifier(frame, ModifierType.IceSlow, 3, (ParameterType.SlowDown, 40));
        });
        Assert.Empty(arena.Frame.Get<AllModifiersComponent>(enemy).GetAllActiveModifiers(arena.Frame));
    }

    [Fact]
    public void Healing_ends_at_the_maximum_and_says_what_was_asked_for()
    {
        using var fight = new Fight();
        var hero = fight.AddHero(100);
        var heals = fight.Hear<EventHeroHeal>(heal => $"+{heal.healAmount}: {heal.currentHealth} of {heal.maxHealth}");
        // The bonus turns each heal of 20 into 30: 60 becomes 90, and the second heal stops at 100
        // instead of 120. The event still reports 20.
        fight.Give(hero, ModifierType.ItemIncreaseHealing, ParameterType.IncreasePercent, 50);
        fight.Hit(Nobody, hero, 40);
        for (var i = 0; i < 2; i++)
            fight.Do(frame => frame.Get<LivingObject>(hero).Heal(frame, hero, 20));
        Assert.Equal(["+20: 90 of 100", "+20: 100 of 100"], heals);
    }

    /// <summary>
    /// The respawn lasts 9 seconds, or 270 ticks, within a radius of 3. A friend at 50 is too far
    /// to help; one at 2 cuts the wait to a third, 90 ticks.
    /// </summary>
    [Theory]
    [InlineData(50, 270)]
    [InlineData(2, 90)]
    public void A_fallen_hero_comes_back_by_itself_and_sooner_with_a_friend_near(int friendAt, int ticks)
    {
        using var fight = new Fight();
        var (fallen, _) = (fight.AddHero(100), fight.AddHero(100, x: friendAt));
        fight.Hit(Nobody, fallen, 100);
        var waited = 0;
        // The limit of 400 ends the loop if the hero never gets up, and the range check then
        // fails.
        for (; fight.IsDead(fallen) && waited < 400; waited++)
            fight.Wait(1);
        Assert.InRange(waited, ticks, ticks + 1);
        Assert.Equal((50, 0), ((int)fight.Health(fallen), fight.Frame.Count<RespawnComponent>()));
    }

    [Fact]
    public void A_won_area_brings_everybody_back_and_who_has_a_perk_needs_no_point()
    {
        using var fight = new Fight();
        var (fallen, gifted) = (fight.AddHero(100), fight.AddHero(100));
        fight.Do(frame =>
        {
            var perks = frame.AllocateDictionary<HeroPerkId, PerkData>();
            perks.Set(HeroPerkId.HeroResurrection, new PerkData { active = true });
            frame.Set(gifted, new HeroPerksComponent { perksData = perks.Ptr });
        });
        fight.Hit(Nobody, fallen, 100);
        fight.Hit(Nobody, gifted, 100);
        // Two heroes are down but there is one respawn point, since the perk's owner gets none.
        Assert.Equal(1, fight.Frame.Count<RespawnComponent>());

        // The signal revives the hero with the point at half health at once, while the one with
        // the perk still has 0 here.
        fight.Do(frame => frame.Signals.CurrentLockedAreaFinished());
        Assert.Equal((50, 0), ((int)fight.Health(fallen), (int)fight.Health(gifted)));
    }
}
