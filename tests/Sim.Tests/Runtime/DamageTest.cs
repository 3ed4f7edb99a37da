/*
 * Checks how an attack becomes lost health, and what armor, modifiers, critical hits, immunity and
 * death do on the way. A test creates a Fight, adds heroes and enemies with a given health, gives
 * them modifiers and strikes, then compares the health left, the result of the hit or the events
 * it listened to. Health and modifiers carry over from one blow to the next within a test, so the
 * order of the blows is part of what is checked.
 */
using static Cairnfall.Sim.Tests.Fight;

namespace Cairnfall.Sim.Tests;

public class DamageTest
{
    private const DamageType Sword = DamageType.Character | DamageType.Melee | DamageType.Weapon;

    [Fact]
    public void Armor_takes_what_it_can_and_health_the_rest()
    {
        using var fight = new Fight();
        var (hero, skeleton) = (fight.AddHero(100), fight.AddEnemy(1000));
        fight.Give(hero, ModifierType.AdditionalDamage, ParameterType.Damage, 10);
        fight.Give(hero, ModifierType.ItemDamageIncrease, ParameterType.AttackDamageIncrease, 50);
        fight.Give(skeleton, ModifierType.ItemDamageReduction, ParameterType.DamageReduction, 25);
        fight.Do(frame => ArmorSystem.SetupArmorComponent(frame, skeleton, 20));
        // The listener must be in place before the first blow, as it collects a line for each hit
        // while it happens.
        var hits = fight.Hear<EventObjectDealDamage>(hit =>
            $"{hit.damageAmount} and {hit.details.armorDamageAmount}, {hit.details.reductedByModifer}, {hit.details.currentHealth} left");

        // (100 + 10) × (1 − 0.25) × (1 + 0.5)
        Assert.True(fight.Hit(hero, skeleton, 100));
        // Each blow is worth 123.75. Armor takes 20 of the first, so health falls by 103.75 to
        // 896.25. The armor is then used up and the second blow costs the full 123.75, leaving
        // 772.5.
        Assert.True(fight.Hit(hero, skeleton, 100));

        Assert.Equal(["103.75 and 20, true, 896.25 left", "123.75 and 0, true, 772.5 left"], hits);
    }

    /// <summary>A hero hits a skeleton for 100. One modifier, of the hero or else of the skeleton, decides what arrives.</summary>
    [Theory]
    [InlineData(true, ModifierType.ItemDamageIncrease, ParameterType.AttackDamageIncrease, 30, Sword, 130)]
    [InlineData(true, ModifierType.AttackDamageDecrease, ParameterType.DamageReduction, 30, Sword, 70)]
    [InlineData(true, ModifierType.AttackDamageDecrease, ParameterType.DamageReduction, 250, Sword, 0)]
    [InlineData(true, ModifierType.LowHpBasicAttackDamageIncrease, ParameterType.AttackDamageIncrease, 30, Sword, 130)]
    [InlineData(true, ModifierType.LowHpBasicAttackDamageIncrease, ParameterType.AttackDamageIncrease, 30, Sword | DamageType.Special, 100)]
    [InlineData(true, ModifierType.IncreaseWeaponSpecialDamage, ParameterType.AttackDamageIncrease, 30, Sword | DamageType.Special, 130)]
    [InlineData(true, ModifierType.SpellDamageIncrease, ParameterType.AttackDamageIncrease, 30, DamageType.Spell, 130)]
    [InlineData(true, ModifierType.SpellDamageIncrease, ParameterType.AttackDamageIncrease, 30,
        DamageType.Spell | DamageType.Character, 100)]
    [InlineData(true, ModifierType.IncreaseDamageAgainstMelee, ParameterType.AttackDamageIncrease, 30, Sword, 130)]
    [InlineData(true, ModifierType.IncreaseDamageAgainstRange, ParameterType.AttackDamageIncrease, 30, Sword, 100)]
    [InlineData(true, ModifierType.IncreaseDamageAgainstFullHp, ParameterType.DamagePercent, 30, Sword, 130)]
    [InlineData(true, ModifierType.ItemIncreaseElementalDamage, ParameterType.IncreasePercent, 30, DamageType.FireElemental, 130)]
    [InlineData(true, ModifierType.ItemDamageIncrease, ParameterType.AttackDamageIncrease, 30, DamageType.FireElemental, 100)]
    [InlineData(true, ModifierType.ItemDamageIncrease, ParameterType.AttackDamageIncrease, 30, Sword | DamageType.FireElemental, 130)]
    [InlineData(true, ModifierType.AdditionalDamage, ParameterType.Damage, 30, DamageType.FireElemental, 100)]
    [InlineData(false, ModifierType.ItemTrapResistance, ParameterType.DamageReduction, 30, DamageType.EnviroMechanic, 70)]
    [InlineData(false, ModifierType.ItemTrapResistance, ParameterType.DamageReduction, 30, Sword, 100)]
    [InlineData(false, ModifierType.ItemMeleeAttackResistance, ParameterType.DamageReduction, 30, Sword, 100)]
    [InlineData(false, ModifierType.ItemFireResistance, ParameterType.DamageReduction, 30, DamageType.FireElemental, 70)]
    [InlineData(false, ModifierType.ItemFireResistance, ParameterType.DamageReduction, 30, DamageType.IceElemental, 100)]
    [InlineData(false, ModifierType.NullShieldPerk, ParameterType.DamageReduction, 0, Sword, 0)]
    [InlineData(false, ModifierType.NullShieldPerk, ParameterType.DamageReduction, 0, DamageType.Inevitable, 100)]
    public void One_modifier_changes_a_hit(
        bool isOfHero, ModifierType modifier, ParameterType parameter, int value, DamageType type, int damage)
    {
        using var fight = new Fight();
        // The skeleton is at full health and counts as a melee fighter, which the rows on full
        // health, melee and range rely on. The hero is at full health too, so the low-health
        // modifier works here by merely being active.
        var (hero, skeleton) = (fight.AddHero(100), fight.AddEnemy(1000));
        fight.Give(isOfHero ? hero : skeleton, modifier, parameter, value);

        // A hit succeeds even when its damage is reduced to nothing, as in the rows with a
        // reduction of 250 percent and with the null shield.
        Assert.True(fight.Hit(hero, skeleton, 100, type));

        // Percentages such as 30 are not exact in fixed point, hence the rounding. A reduction
        // above 100 percent stops at 0 and does not heal.
        Assert.Equal(damage, Fixed.Round(1000 - fight.Health(skeleton)));
    }

    /// <summary>
    /// The angles are the full width of a cone, and the skeleton looks along +z. With 90 degrees
    /// the front reaches 45 to either side: (1, 0, 2) lies at about 27 degrees and is halved, (2,
    /// 0, 1) at about 63 and is not. The back takes 180 degrees, so (0, 0, -1) is in it and the
    /// damage doubles.
    /// </summary>
    [Fact]
    public void A_shield_protects_the_front_and_a_dagger_loves_the_back()
    {
        using var fight = new Fight();
        var (hero, skeleton) = (fight.AddHero(100), fight.AddEnemy(1000));
        fight.Do(frame => frame.Get<AllModifiersComponent>(skeleton).ActivateModifier(
            frame, ModifierType.LessDamageFromFront, 0, (ParameterType.Angle, 90), (ParameterType.DamageReduction, 50)));
        fight.Do(frame => frame.Get<AllModifiersComponent>(hero).ActivateModifier(
            frame, ModifierType.IncreaseBackStabDamage, 0, (ParameterType.Angle, 180), (ParameterType.AttackDamageIncrease, 100)));

        // Select is lazy, so the blows fall when the assertion walks through the results. Each one
        // is measured against the health just before it.
        var taken = new[] { new FixedVec3(1, 0, 2), new FixedVec3(2, 0, 1), new FixedVec3(0, 0, -1) }.Select(source =>
        {
            var before = fight.Health(skeleton);
            fight.Hit(hero, skeleton, 100, with: (_, attack) => attack.AddAttackSourcePosition(source));
            return (int)(before - fight.Health(skeleton));
        });

        Assert.Equal([50, 100, 200], taken);
    }

    [Fact]
    public void A_critical_hit_deals_double_and_only_heroes_with_weapons_land_one()
    {
        using var fight = new Fight();
        var (hero, skeleton) = (fight.AddHero(1000), fight.AddEnemy(1000));
        // The weapon's 60 and the item's 40 add up to a chance of 100, which makes the outcome
        // certain.
        fight.Do(frame => frame.Get<WeaponComponent>(frame.Get<Hero>(hero).weaponRef).criticalChance = 60);
        fight.Give(hero, ModifierType.ItemCriticalChance, ParameterType.Chance, 40);
        fight.Give(hero, ModifierType.ItemCriticalDamage, ParameterType.DamagePercent, 50);

        fight.Hit(hero, skeleton, 100, Sword);
        // Double damage and the item's 50 percent make 2.5 times 100, so 250 are lost. The spell
        // and the skeleton's blow below cost a plain 100.
        Assert.Equal(750, fight.Health(skeleton));
        fight.Hit(hero, skeleton, 100, DamageType.Spell);
        Assert.Equal(650, fight.Health(skeleton));
        fight.Hit(skeleton, hero, 100, Sword);
        Assert.Equal(900, fight.Health(hero));
    }

    [Fact]
    public void Whoever_is_immune_or_dodges_feels_nothing_at_all()
    {
        using var fight = new Fight();
        var dodges = fight.Hear<EventDodge>(_ => "dodged");
        var (immune, nimble) = (fight.AddEnemy(100), fight.AddEnemy(100));
        fight.Give(immune, ModifierType.Immune);
        fight.Give(nimble, ModifierType.EvasionPerk, ParameterType.Chance, 100);

        foreach (var skeleton in new[] { immune, nimble })
        {
            // The root shows that a hit which is refused leaves no side effects either, unlike a
            // hit that merely does no damage.
            Assert.False(fight.Hit(Nobody, skeleton, 50, with: (_, attack) => attack.AddRoot(2)));
            Assert.Equal((100, false), ((int)fight.Health(skeleton), fight.Has(skeleton, ModifierType.Root)));
        }
        // Immunity raises no dodge event, so the one entry comes from the nimble skeleton.
        Assert.Equal(["dodged"], dodges);
        // Inevitable damage gets through even a dodge chance of 100.
        Assert.True(fight.Hit(Nobody, nimble, 50, DamageType.Inevitable));
    }

    [Fact]
    public void A_blast_shoves_everybody_away_from_its_middle()
    {
        using var fight = new Fight();
        EntityHandle[] enemies = [fight.AddEnemy(100, x: 2), fight.AddEnemy(100, x: -3)];
        fight.Do(frame =>
        {
            foreach (var enemy in enemies)
            {
                // To be shoved, the enemies get the moving and pushable components here, with each
                // as the owner of its own push.
                frame.Set(enemy, new MovingObject());
                frame.Set(enemy, new PushableObject { owner = enemy });
            }
            // The push starts from the origin and works although the attack has a damage of 0.
            new Attack(Nobody, 0, DamageType.EnviroMechanic).AddMultipleTargets(enemies).AddPushSource(default, 10, 1).Perform(frame);
        });
        // The directions have length 1 whatever the distance, so 2 and -3 on the x axis give 1 and
        // -1.
        Assert.Equal([new(1, 0), new FixedVec2(-1, 0)],
            enemies.Select(who => fight.Frame.Get<PushableObject>(who).activePush.pushDirection));
    }

    [Fact]
    public void Without_damage_or_after_the_match_a_hit_still_roots()
    {
        using var fight = new Fight();
        var (first, second) = (fight.AddEnemy(100), fight.AddEnemy(100));
        // A hit without damage reports false but still applies its root.
        Assert.False(fight.Hit(Nobody, first, 0, with: (_, attack) => attack.AddRoot(2)));
        // Once the match is over ordinary damage is dropped, while the root still arrives.
        // Inevitable damage is the exception, as the last blow shows.
        fight.Do(frame => frame.Global.gameOver = true);
        Assert.False(fight.Hit(Nobody, second, 50, with: (_, attack) => attack.AddRoot(2)));
        Assert.Equal((100, 100), ((int)fight.Health(first), (int)fight.Health(second)));
        Assert.True(fight.Has(first, ModifierType.Root) && fight.Has(second, ModifierType.Root));

        Assert.True(fight.Hit(Nobody, second, 50, DamageType.Inevitable | DamageType.NoDropOnDeath));
        Assert.Equal(50, fight.Health(second));
    }

    [Fact]
    public void Life_steal_heals_by_the_whole_hit_and_death_can_be_defied()
    {
        using var fight = new Fight();
        var (hero, skeleton) = (fight.AddHero(100), fight.AddEnemy(10));
        // The hero needs a wound first, or there would be nothing to heal. He goes down to 40.
        fight.Hit(Nobody, hero, 60);
        fight.Give(hero, ModifierType.LifeStealPerk, ParameterType.DamagePercent, 20);
        var chances = default(DefyDeathChances);
        // The step set below points at this one chance, so the skeleton surely survives the first
        // deadly blow. The second finds no such luck.
        chances[1] = true;
        fight.Do(frame => frame.Set(skeleton, new DefyDeathItemEffectComponent { chances = chances, step = 1 }));

        Assert.True(fight.Hit(hero, skeleton, 100));
        // Twenty percent of the full 100 heals 20, from 40 to 60, although the skeleton had just
        // 10 health to lose. The skeleton is left with 10.
        Assert.Equal((60, 10), ((int)Fixed.Round(fight.Health(hero)), (int)fight.Health(skeleton)));
        fight.Hit(hero, skeleton, 100);
        Assert.True(fight.IsDead(skeleton));
    }

    [Fact]
    public void An_executioner_finishes_off_whom_he_has_nearly_killed()
    {
        using var fight = new Fight();
        var (hero, skeleton) = (fight.AddHero(100), fight.AddEnemy(100));
        var hits = fight.Hear<EventObjectDealDamage>(hit => $"{hit.damageAmount}");
        fight.Do(frame => frame.Get<AllModifiersComponent>(hero).ActivateModifier(
            frame, ModifierType.KillLowHpEnemiesChance, 0, (ParameterType.HealthPercent, 30), (ParameterType.Chance, 100)));

        // After this blow 40 percent of the health is left, above the limit of 30, so nothing more
        // happens.
        fight.Hit(hero, skeleton, 60);
        // This blow would leave exactly 30 percent, which is enough for the execution. The
        // remaining 30 are added to the 10, and one event reports 40.
        fight.Hit(hero, skeleton, 10);

        Assert.Equal(["60", "40"], hits);
        Assert.True(fight.IsDead(skeleton));
    }

    /// <summary>A listener of a hit may attack too, and its attack finishes first.</summary>
    [Fact]
    public void Nobody_dies_twice()
    {
        using var fight = new Fight(new Avenger());
        var deaths = fight.Hear<EventLivingObjectDied>(death => $"{death.damageType}");
        // The blow leaves 50 health, and the avenger's spell kills during the signal, so the death
        // is put down to the spell.
        fight.Hit(Nobody, fight.AddEnemy(100), 50);
        // This blow is deadly by itself. The avenger strikes here too, but one who is already
        // dying does not die again, so a single death by Character is heard.
        fight.Hit(Nobody, fight.AddEnemy(100), 200);
        Assert.Equal(["Spell", "Character"], deaths);
    }

    [Fact]
    public void An_attack_is_performed_once_and_hits_everybody_once()
    {
        using var fight = new Fight();
        var (hero, skeleton) = (fight.AddHero(100), fight.AddEnemy(100));
        fight.Do(frame =>
        {
            // The list holds the skeleton twice, the attacker himself and nobody. The skeleton
            // loses 30 once, the hero is left out, and the empty handle does no harm.
            var attack = new Attack(hero, 30, DamageType.Character).AddMultipleTargets([skeleton, hero, skeleton, Nobody]);
            attack.Perform(frame);
            // A second Perform on the same attack throws, so a new one must be built for each
            // blow.
            Assert.Throws<InvalidOperationException>(() => attack.Perform(frame));
        });
        Assert.Equal((100, 70), ((int)fight.Health(hero), (int)fight.Health(skeleton)));
    }

    private sealed class Avenger : SignalOnlySystem, ISignalObjectHit
    {
        public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details)
        {
            // The avenger's own spell raises this signal as well. Without the check each answer
            // would call for another, without end.
            if (details.damageType != DamageType.Spell)
                new Attack(invoker, 1000, DamageType.Spell).AddSingleTarget(target).Perform(frame);
        }
    }
}
