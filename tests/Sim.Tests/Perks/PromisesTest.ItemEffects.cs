/*
 * Pairs item effects with a scene that measures them and a formula for the result they should
 * bring. An_item_effect_keeps_its_promise looks up the row and plays its scene on two fresh
 * practice grounds, first without the effect and then with it. The first number goes into the
 * formula through Plain, and the second must match what comes out. Each run has a ground of its
 * own, so a scene may hurt, kill or add things without cleaning up.
 */
using static Cairnfall.Sim.HeroId;
using static Cairnfall.Sim.ItemEffectId;
using static Cairnfall.Sim.Tests.Perks.Scenes;
using static Cairnfall.Sim.Tests.PracticeGround;

namespace Cairnfall.Sim.Tests.Perks;

public partial class PromisesTest
{
    /// <summary>
    /// An effect that is offered but has no row fails its test, because the indexer throws. Where a
    /// row says nothing else, the Hunter plays it at strength 50. Scenes often subtract an
    /// unaffected measurement from an affected one, so that the common part cancels out: for
    /// TrapResistance both hits hurt alike without the effect, the plain result is 0 and Plus
    /// promises 50. More and Less cannot serve such a row, since a plain 0 stays 0 and Check
    /// demands a difference above 0.01.
    /// </summary>
    private static readonly Dictionary<ItemEffectId, Promise> ItemEffects = new()
    {
        [Damage] = new(g => g.FirstHit(), Plus) { Heroes = [Hunter, Warrior, Wizard, Shaman] },
        [IncreaseAttackSpeed] = new(g => g.AttacksInTenSeconds(), More, 0.25) { Heroes = [Hunter, Shaman] },
        [IncreaseDamage] = new(g => g.FirstHit(), More),
        [IncreaseSpecialDamage] = new(g => g.Charged().FirstHit(), More) { Heroes = [Hunter, Warrior, Shaman] },
        [IncreaseSpellDamage] = new(g => g.FirstHit(TapSpell), More) { Heroes = [Hunter, Warrior] },
        [BackStabDamage] = new(g => g.FirstHit() - g.FirstHit(prepare: target => FaceTheHero(g, target)), plain => plain.WeaponDamage / 2),
        [IncreaseDamageAgainstFullHpEnemies] = new(FirstHitLessSecond, plain => plain.WeaponDamage / 2),
        [IncreaseBasicAttackDamageWhenLowHp] = new(g => g.AtHealth(30).FirstHit(), More),
        [IncreaseCriticalChance] = new(AverageOfManyHits, More, 0.15),
        [IncreaseCriticalDamage] = new(g => g.Then(_ => g.Weapon.criticalChance = 100).FirstHit(), plain => plain.WeaponDamage * 2.5),
        [IncreaseDamageAgainstChampions] = new(g => g.FirstHit(prepare: target => g.Frame.Get<Npc>(target).isChampion = true), More),
        [ChanceToInstaKillEnemiesWithLowHp] = new(g => g.StrikeMany(30) - g.StrikeMany(40), Share, 0.15),
        [IncreaseDamageAgainstMelee] = new(g => g.FirstHit(), More) { Heroes = [Warrior] },
        [IncreaseDamageAgainstRange] = new(g => g.FirstHit(), More) { Heroes = [Hunter, Wizard, Shaman] },
        [FireElementalDamage] = new(LostByOneShotInAll, More) { Beside = Damage },
        [IceElementalSlow] = new(g => g.SpeedOfTarget(), Less) { Strength = 20, Heroes = [Hunter, Warrior, Wizard, Shaman] },
        [ElectricElementalChance] = new(g => g.Bystander(3, 4), plain => 2 * plain.WeaponDamage) { Strength = 100 }, // two hits
        [CorruptionElementalPercent] = new(HealthLeftOfSixty, _ => 0),
        [IncreaseFireEffectDuration] = new(g => g.SecondsOnTarget(ModifierType.FireElemental), More) { Beside = FireElementalDamage },
        [IncreaseCorruptionDuration] = new(g => g.SecondsOnTarget(ModifierType.CorruptionElemental), More)
            { Beside = CorruptionElementalPercent },
        [IncreaseArrowCount] = new(g => g.Charged().Attack(seconds: 0.1).All<ProjectileComponent>().Count, Plus) { Strength = 2 },
        [IncreaseJumpSpellRange] = new(g => g.Attack(AimSpell(100), 1.5).Walked, More) { Heroes = [Warrior] },
        [IncreaseEnergyRefill] = new(EnergyRefilledInASecond, More) { Heroes = [Wizard] },
        [IncreaseSpawnCount] = new(AlliesAtTheCap, Plus) { Strength = 2, Heroes = [Shaman] },

        [Health] = new(g => g.HeroHealth, Plus),
        [IncreaseHealth] = new(g => g.HeroHealth, More),
        [IncreaseHealing] = new(g => g.HeartHeals(), More),
        [IncreaseDodgeChance] = new(g => g.Landed(Blow) + g.Landed(Shot), Less, 0.1),
        [ChanceToDodgeMelee] = new(g => g.Landed(Shot) - g.Landed(Blow), Share, 0.1),
        [ChanceToDodgeRange] = new(g => g.Landed(Blow) - g.Landed(Shot), Share, 0.1),
        [TrapResistance] = new(g => g.Hurt() - g.Hurt(DamageType.EnviroMechanic), Plus),
        [RangeAttackResistance] = new(g => g.Hurt(Blow) - g.Hurt(Shot), Plus),
        [MeleeResistance] = new(g => g.Hurt(Shot) - g.Hurt(Blow), Plus),
        [BossAttackResistance] = new(g => g.Hurt() - g.Hit(g.AddSleeper(NpcId.TrollBoss, 25, 25), g.Hero, 100), Plus),
        [FireResistance] = new(g => g.HurtWithin(4, frame => OnHero(g).AddFireElemental(frame, 120).Perform(frame)), Less),
        [ElectricityResistance] = new(HurtByAnArc, Less),
        [CorruptionResistance] = new(HurtByCorruption, _ => 0),
        [LessDamageFromExplosion] = new(g => g.HeroMaxHealth - Breaking(g, "things/barrel").After(1.5).HeroHealth, Less),
        [IncreaseResistsWhenLowHp] = new(g => g.Hurt() - g.AtHealth(30).Hurt(), Plus),
        [DamageResistance] = new(g => g.Hurt(Blow) + g.Hurt(Shot) + g.Hurt(DamageType.EnviroMechanic), Less),
        [DecreaseStunDuration] = new(g => g.SecondsOnHero(ModifierType.Stun), Less),
        [DecreaseElementalDebuffsDuration] = new(g => g.SecondsOnHero(ModifierType.IceElemental), Less),
        [ChanceForHealthOrbWhenHit] = new(g => g.Landed(Blow) * g.All<Collectible>().Count / 1000, Share, 0.1),

        [MovementSpeed] = new(g => g.WalkingSpeed(), More),
        [KillsDecreaseSpellCooldown] = new(g => g.SpellWait(() => Killing(g)), Less),
        [CooldownReduction] = new(g => g.SpellWait(), Less) { Heroes = [Hunter, Shaman] },
        [DashCooldownReduction] = new(g => 0.4 + g.Dashed().SecondsWhile(() => g.Dash.remainingStacks < g.Dash.maxStacks), Less),
        [ChanceToDefyDeath] = new(g => g.Hit(default, g.Hero, Tough), _ => 0) { Strength = 100 },
    };

    /// <summary>
    /// For effects whose strength is an amount and not a percentage: a plain 0 at strength 50
    /// becomes 50.
    /// </summary>
    private static double Plus(Plain plain) => plain.Result + plain.Strength;
    /// <summary>
    /// For percentages on top. A plain 20 at strength 50 gives 20 * 150 / 100 = 30. Result is a
    /// double, so nothing is cut off.
    /// </summary>
    private static double More(Plain plain) => plain.Result * (100 + plain.Strength) / 100;
    /// <summary>
    /// For percentages taken away. A plain 2 at strength 50 gives 1, and strength 100 leaves
    /// nothing.
    /// </summary>
    private static double Less(Plain plain) => plain.Result * (100 - plain.Strength) / 100;
    /// <summary>
    /// The promised chance itself, whatever the plain result was. Dividing by 100.0 matters,
    /// because 50 / 100 in integers would be 0.
    /// </summary>
    private static double Share(Plain plain) => plain.Strength / 100.0;

    /// <summary>
    /// Only prepares the attack; the scene adds an element and performs it. The damage is 0, so
    /// that the health lost comes from the element alone.
    /// </summary>
    private static Attack OnHero(PracticeGround ground) => new Attack(default, 0, Blow).AddSingleTarget(ground.Hero);

    /// <summary>The other targets are removed.</summary>
    private static void FaceTheHero(PracticeGround ground, EntityHandle target)
    {
        // The BackStabDamage row calls FirstHit twice, and the target of the first call still
        // stands on the same spot. Left there, it could take the hit that the second call reads.
        foreach (var other in ground.All<Npc>().Except([target]))
            ground.Frame.Destroy(other);
        // FirstHit sets its target with the back to the hero. Turned by 180 degrees it faces him,
        // so the difference between the two calls is the bonus for the back alone.
        ground.Frame.Get<SimTransform>(target).Rotation = FixedQuat.FromYaw(180);
    }

    private static double FirstHitLessSecond(PracticeGround ground)
    {
        var target = ground.Target(0, 4);
        // Lost counts from full health, so the second reading holds both hits: 2a - (a + b) = a -
        // b. Two equal hits of 20 give 40 - 40 = 0, while 30 on the full target and then 20 give
        // 60 - 50 = 10. The left side has to be evaluated first, while the target is still unhurt.
        return 2 * ground.Attack().Lost(target) - ground.Attack().Lost(target);
    }

    private static double AverageOfManyHits(PracticeGround ground)
    {
        var target = ground.Target(0, 4);
        return ground.Then(frame =>
        {
            // The hits are dealt directly, without waiting for the weapon. At 1 damage each, a
            // thousand of them stay far below the target's 10,000 health, so it lives to be
            // measured. If half of them count double, the average rises from 1 to 1.5, as More
            // promises at strength 50. The draws are random, hence the wider tolerance of the row.
            for (var i = 0; i < 1000; i++)
                new Attack(ground.Hero, 1, DamageType.Weapon).AddSingleTarget(target).Perform(frame);
        }).Lost(target) / 1000;
    }

    private static double LostByOneShotInAll(PracticeGround ground)
    {
        var target = ground.Target(0, 4);
        // One press, but five seconds of waiting instead of the usual 0.7, so that the burning
        // after the impact is counted too.
        return ground.Attack(seconds: 5).Lost(target);
    }

    private static double HealthLeftOfSixty(PracticeGround ground)
    {
        // Weak enough for one hit to bring it low, yet it must survive the plain hit. Otherwise
        // both runs would give 0 and Check would find no difference.
        var target = ground.AddStrawman(0, 4, 60);
        // The attack is played before Exists is asked. A killed target is gone from the frame and
        // has no health to read, so it counts as 0.
        return ground.Attack().Frame.Exists(target) ? ground.Health(target).Number() : 0;
    }

    /// <summary>
    /// Starting from 1 leaves room for the refill, and taking the 1 off again leaves the gain of 30
    /// ticks.
    /// </summary>
    private static double EnergyRefilledInASecond(PracticeGround ground) =>
        ground.Then(_ => ground.Weapon.energy.currentEnergy = 1).After(1).Weapon.energy.currentEnergy.Number() - 1;

    private static double AlliesAtTheCap(PracticeGround ground)
    {
        // The tries must outnumber the cap plus the 2 that the row adds. With fewer, the count
        // would show the tries and not the cap.
        for (var i = 0; i < 8; i++)
            ground.AddAlly();
        return ground.All<AllyNPC>().Count;
    }

    /// <summary>Lightning strikes the hero, jumps to an ally and comes back.</summary>
    private static double HurtByAnArc(PracticeGround ground)
    {
        ground.AddAlly();
        // The first second passes before HurtWithin reads the health, so only what follows the
        // strike is counted.
        return ground.After(1).HurtWithin(1, frame => OnHero(ground).AddElectricElemental(frame, 50).Perform(frame));
    }

    /// <summary>The corruption kills at 20 % health, and the hero has 15 %.</summary>
    private static double HurtByCorruption(PracticeGround ground) =>
        ground.AtHealth(15).HurtWithin(1, frame => OnHero(ground).AddCorruptionElemental(frame, Fixed.Ratio(1, 5)).Perform(frame));
}
