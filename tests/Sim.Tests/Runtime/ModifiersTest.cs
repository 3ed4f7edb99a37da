/*
 * Checks how modifiers start, replace each other, resist and end. The tests give them directly
 * with Give or let an attack bring them, then read the AllModifiersComponent or the events.
 * Durations are in seconds and are counted here in ticks, 30 to the second, with one more tick
 * until the end is noticed. The last tests check that a destroyed entity frees its collections and
 * that random draws depend on the seed.
 */
using static Cairnfall.Sim.Tests.Fight;

namespace Cairnfall.Sim.Tests;

public class ModifiersTest
{
    [Fact]
    public void The_latest_activation_counts_and_ends_in_its_own_time()
    {
        using var fight = new Fight();
        var skeleton = fight.AddEnemy(100);
        var ends = fight.Hear<EventModifierDeactivated>(end => $"{end.type} in {end.Tick}");
        fight.Give(skeleton, ModifierType.IceSlow, ParameterType.SlowDown, 30, seconds: 5);
        // The second slow replaces the first, though the first is weaker and would last longer:
        // the factor is 0.5 at once.
        fight.Give(skeleton, ModifierType.IceSlow, ParameterType.SlowDown, 50, seconds: 1);
        var begin = fight.Tick;

        Assert.Equal(Fixed.Half, fight.Frame.Get<AllModifiersComponent>(skeleton).GetCombinedMovementModifierValue(fight.Frame));
        // Two seconds outlast the second slow but not the first one's 5. A single end and a factor
        // of 1 show that the first does not come back.
        fight.Wait(60);
        Assert.Equal([$"IceSlow in {begin + 31}"], ends);
        Assert.Equal(1, fight.Frame.Get<AllModifiersComponent>(skeleton).GetCombinedMovementModifierValue(fight.Frame));
    }

    [Theory]
    [InlineData(ModifierType.Stun, ModifierType.ItemDecreaseStunDuration, ParameterType.DurationDecrease, 50, 16)]
    [InlineData(ModifierType.Root, ModifierType.ItemDecreaseStunDuration, ParameterType.DurationDecrease, 50, 31)]
    [InlineData(ModifierType.FireElemental, ModifierType.DecreaseElementalDebuffDuration, ParameterType.DurationDecrease, 50, 16)]
    [InlineData(ModifierType.IceElemental, ModifierType.ItemIceElementalDurationIncrease, ParameterType.IncreasePercent, 100, 31)]
    [InlineData(ModifierType.Stun, ModifierType.ItemDecreaseStunDuration, ParameterType.DurationDecrease, 100, 0)]
    [InlineData(ModifierType.FireElemental, ModifierType.DecreaseElementalDebuffDuration, ParameterType.DurationDecrease, 120, 0)]
    public void Equipment_changes_how_long_a_second_is(ModifierType type, ModifierType item, ParameterType parameter, int value, int ticks)
    {
        using var fight = new Fight();
        var hero = fight.AddHero(100);
        fight.Give(hero, item, parameter, value);
        fight.Give(hero, type, seconds: 1);
        var waited = 0;
        // The limit of 100 ticks keeps a modifier without an end from hanging the test.
        for (; waited < 100 && fight.Has(hero, type); waited++)
            fight.Wait(1);
        Assert.Equal(ticks, waited);
    }

    [Fact]
    public void Nobody_with_armor_can_be_stunned()
    {
        using var fight = new Fight();
        var skeleton = fight.AddEnemy(100);
        fight.Give(skeleton, ModifierType.Armor);
        Assert.Equal(20, fight.Frame.Get<Armor>(skeleton).CurrentArmorValue);
        var resisted = fight.Hear<EventModifierResisted>(effect => $"{effect.type}");

        fight.Hit(Nobody, skeleton, 5, with: (_, attack) => attack.AddStun(3));
        Assert.False(fight.Has(skeleton, ModifierType.Stun));
        // 15 armor is left after the first hit. This one uses it up and takes the other 15 from
        // health, but its stun is still resisted, since there was armor when it struck.
        fight.Hit(Nobody, skeleton, 30, with: (_, attack) => attack.AddStun(3));
        Assert.False(fight.Has(skeleton, ModifierType.Stun));
        // With the armor gone the same stun works, and the 5 go straight to health.
        fight.Hit(Nobody, skeleton, 5, with: (_, attack) => attack.AddStun(3));

        Assert.True(fight.Has(skeleton, ModifierType.Stun));
        Assert.Equal(["Stun", "Stun"], resisted);
        Assert.Equal(100 - 15 - 5, fight.Health(skeleton));
    }

    [Fact]
    public void A_hit_thaws_and_the_ice_that_it_brings_stays()
    {
        using var fight = new Fight();
        var skeleton = fight.AddEnemy(100);
        // The hit that brings the ice must not thaw it at once, so the old ice has to end before
        // the new modifiers are added.
        fight.Hit(Nobody, skeleton, 5, with: (_, attack) => attack.AddModifier(new(ModifierType.IceFreeze, 9)));
        Assert.True(fight.Has(skeleton, ModifierType.IceFreeze));
        fight.Hit(Nobody, skeleton, 5);
        Assert.False(fight.Has(skeleton, ModifierType.IceFreeze));
    }

    [Fact]
    public void A_fall_ends_what_is_short_and_death_ends_everything()
    {
        using var fight = new Fight();
        var (hero, skeleton) = (fight.AddHero(100), fight.AddEnemy(100));
        foreach (var who in new[] { hero, skeleton })
        {
            fight.Give(who, ModifierType.Stun);
            fight.Give(who, ModifierType.EvasionPerk);
        }
        // Both lose all their health, but only the hero can be respawned. He keeps his perk for
        // that and loses just the stun, while the skeleton loses both.
        foreach (var who in new[] { hero, skeleton })
            fight.Hit(Nobody, who, 100, DamageType.Inevitable);

        Assert.Equal([ModifierType.EvasionPerk], fight.Frame.Get<AllModifiersComponent>(hero).GetAllActiveModifiers(fight.Frame));
        Assert.Empty(fight.Frame.Get<AllModifiersComponent>(skeleton).GetAllActiveModifiers(fight.Frame));
    }

    [Fact]
    public void Who_leaves_the_match_leaves_nothing_behind()
    {
        using var fight = new Fight();
        // Counted before the skeleton exists, so what its components allocate has to be freed for
        // the numbers to match.
        var before = fight.Frame.HeapUse.Collections;
        var skeleton = fight.AddEnemy(100);
        fight.Give(skeleton, ModifierType.Armor);
        fight.Give(skeleton, ModifierType.Root);
        // The second root replaces the first, whose collection must not be left over.
        fight.Give(skeleton, ModifierType.Root);
        fight.Do(frame => frame.Destroy(skeleton));
        Assert.Equal(before, fight.Frame.HeapUse.Collections);
    }

    [Fact]
    public void Luck_differs_from_match_to_match()
    {
        static string Lightning(int seed)
        {
            using var fight = new Fight(seed);
            var hero = fight.AddHero(100);
            fight.Give(hero, ModifierType.ElectricElementalDamage, ParameterType.Chance, 50);
            // Forty draws at 50 percent become a string of hits and misses, so a whole series can
            // be compared at once. With fixed seeds the outcome is the same in each run.
            return string.Concat(Enumerable.Range(0, 40).Select(draw => fight.Do(frame => Strikes(frame, hero) ? '!' : '.')));
        }
        static bool Strikes(Frame frame, EntityHandle hero) => frame.Get<AllModifiersComponent>(hero)
            .TryGetCombinedElementalDamagePercent(frame, ModifierType.ElectricElementalDamage, out _);

        Assert.Equal(Lightning(1), Lightning(1));
        Assert.NotEqual(Lightning(1), Lightning(2));
    }
}
