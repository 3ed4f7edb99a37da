/*
 * Holds the table that says what each listed hero perk does, as a pair of functions: one measures
 * something on a PracticeGround, the other foretells the result from a plain run and the perk's
 * own parameters. Short measurements stand in the table; the others are the methods below it,
 * which take a ground, set up what they need on it, act and return one number. They change the
 * ground they are given, so the order of their steps counts.
 */
using static Cairnfall.Sim.ParameterType;
using static Cairnfall.Sim.Tests.Perks.Scenes;
using static Cairnfall.Sim.Tests.PracticeGround;

namespace Cairnfall.Sim.Tests.Perks;

public partial class PromisesTest
{
    /// <summary>
    /// plain.Result is the same measurement without the perk, and plain[X] a parameter of the perk,
    /// so an expectation built on them follows when the parameters change. Two hits of 100 are 200
    /// plain and 100 with NullShield, hence Result / 2. StackingShield subtracts the second hit
    /// from the first, 100 - 94 = 6, and relies on the left one being struck first. LivingShield
    /// halves its share once more, as the hero and one ally split it: at 50 % a hit of 100 costs
    /// 75.
    /// </summary>
    private static readonly Dictionary<HeroPerkId, Promise> HeroPerks = new()
    {
        [HeroPerkId.LessDamageAfterDash] = new(g => g.Dashed().Hurt(), plain => plain.Less(DamageReduction)),
        [HeroPerkId.MovementSpeedAfterDash] = new(g => g.Dashed().WalkingSpeed(), plain => plain.More(SpeedUp)),
        [HeroPerkId.NullShield] = new(g => g.Hurt() + g.Hurt(), plain => plain.Result / 2),
        [HeroPerkId.SkillCooldownDecrease] = new(g => g.SpellWait(), plain => plain.Less(CooldownDecrease)),
        [HeroPerkId.EnergyOrbAfterKill] = new(g => g.DropsOfHundred(CollectibleId.EnergyOrb), plain => plain.Result + plain[Chance], 0.3),
        [HeroPerkId.Evasion] = new(g => g.Landed(Blow), plain => plain.Less(Chance), 0.2),
        [HeroPerkId.DamageReturn] = new(LostByAttacker, plain => plain[DamagePercent]),
        [HeroPerkId.AdditionalDashStack] = new(DashesInARow, plain => plain.Result + 1),
        [HeroPerkId.LifeSteal] = new(HealedByAHit, plain => plain.Blow * plain.Share(DamagePercent)),
        [HeroPerkId.PermanentLifeBoost] = new(MaxHealthAfterTwoKills, plain => plain.Result * (1 + 2 * plain.Share(HealthPercent))),
        [HeroPerkId.WaveAfterDamage] = new(LostByAttacker, plain => plain.Blow),
        [HeroPerkId.MoreDamage] = new(g => g.FirstHit(), plain => plain.More(AttackDamageIncrease)),
        [HeroPerkId.MoreAttackSpeed] = new(g => g.AttacksInTenSeconds(), plain => plain.More(AttackSpeedIncrease), 0.3)
            { Heroes = [HeroId.Hunter, HeroId.Warrior, HeroId.Wizard] },
        [HeroPerkId.MoreHp] = new(g => g.HeroMaxHealth, plain => plain.Result + (plain.Result - ArmorBonus) * plain.Share(IncreasePercent)),
        [HeroPerkId.ArrowRicochet] = new(
            g => g.Bystander(3, 4), plain => plain.Blow - plain.WeaponDamage * plain.Share(DamageReduction)),
        [HeroPerkId.DoubleArrowShot] = new(LostByOneShot, plain => 2 * plain.Less(DamageReduction)),
        [HeroPerkId.ArrowsShotOnDash] = new(
            g => g.Dashed().All<ProjectileComponent>().Sum(arrow => g.Frame.Get<ProjectileComponent>(arrow).damage.Number()),
            plain => plain[Count] * plain.WeaponDamage * (1 - plain.Share(DamageReduction))),
        [HeroPerkId.SpecialAlsoStuns] = new(g => g.Charged().SecondsOnTarget(ModifierType.Stun), plain => plain[Duration], 0.1),
        [HeroPerkId.HeroRageOnLowHp] = new(g => g.AtHealth(10).FirstHit(), plain => plain.More(AttackDamageIncrease)),
        [HeroPerkId.HeroResurrection] = new(HealthShareAfterDeath, plain => plain.Share(HealthPercent)),
        [HeroPerkId.InfiniteMana] = new(SecondsOfBeam, _ => 20),
        [HeroPerkId.InfiniteLaserBeam] = new(LostFarToTheSide, plain => plain.Blow),
        [HeroPerkId.LaserSlowsDown] = new(g => g.SpeedOfTarget(), plain => plain.Less(SlowDown)),
        [HeroPerkId.TrapResistance] = new(g => g.Hurt(DamageType.EnviroMechanic), plain => plain.Less(DamageReduction)),
        [HeroPerkId.StackingShield] = new(g => g.Hurt() - g.Hurt(), plain => plain[DamagePercent]),
        [HeroPerkId.ExplosiveArrows] = new(g => g.Bystander(1, 3), plain => plain.Blow),
        [HeroPerkId.LaserReflect] = new(LostAroundTheCorner, plain => plain.Blow),
        [HeroPerkId.ExplodingCorpse] = new(LostBesideADyingAlly, plain => plain.WeaponDamage * plain.Share(DamagePercent)),
        [HeroPerkId.RiseFromDead] = new(g => Killing(g).All<AllyNPC>().Count, _ => 1),
        [HeroPerkId.NeverEndingLife] = new(AlliesAfterTwentySeconds, _ => 1),
        [HeroPerkId.ShieldedAlly] = new(LostByAnAllyInTwoHits, plain => plain.Result / 2),
        [HeroPerkId.LivingShield] = new(HurtBesideAnAlly, plain => plain.Result * (1 - plain.Share(DamagePercent) / 2)),
    };

    private static PracticeGround Killing(PracticeGround ground)
    {
        ground.Hit(ground.Hero, ground.Target(0, 5), Tough);
        return ground;
    }

    /// <summary>
    /// The inner kill comes first. The table expects 1 + 2 * share, so two boosts add up and do not
    /// compound.
    /// </summary>
    private static double MaxHealthAfterTwoKills(PracticeGround ground) => Killing(Killing(ground)).HeroMaxHealth;

    private static double LostByAttacker(PracticeGround ground)
    {
        var attacker = ground.Target(0, 2);
        // With a hit of 100 the damage returned equals the percentage itself, which is why the
        // table expects the bare DamagePercent.
        ground.Hit(attacker, ground.Hero, 100);
        return ground.After(0.2).Lost(attacker);
    }

    private static double DashesInARow(PracticeGround ground)
    {
        // The wait comes before the listening. Only dashes that are cast raise the event, so five
        // tries in a row count the charges.
        var dashes = ground.After(4).Hear<EventDashCast>(_ => "");
        for (var i = 0; i < 5; i++)
            ground.Dashed();
        return dashes.Count;
    }

    private static double HealedByAHit(PracticeGround ground)
    {
        // Half health leaves room to heal; at full health nothing could be gained.
        var before = ground.AtHealth(50).HeroHealth;
        LostByOneShot(ground);
        return ground.HeroHealth - before;
    }

    private static double LostByOneShot(PracticeGround ground)
    {
        var target = ground.Target(0, 4);
        return ground.Attack().Lost(target);
    }

    private static double HealthShareAfterDeath(PracticeGround ground)
    {
        ground.Kill(ground.Hero);
        // The 5 seconds must outlast the time the hero lies dead, or the share would be 0.
        return ground.After(5).HeroHealth / ground.HeroMaxHealth;
    }

    private static double SecondsOfBeam(PracticeGround ground)
    {
        ground.Hold(Press);
        // The beam lasts until the weapon locks. With InfiniteMana the table expects 20 seconds,
        // whatever the plain run gives.
        return ground.SecondsWhile(() => !ground.Weapon.isLocked);
    }

    /// <summary>Auto-aim has to find the target too.</summary>
    private static double LostFarToTheSide(PracticeGround ground)
    {
        var target = ground.Target(9, 9);
        return ground.Attack().Lost(target);
    }

    private static double LostAroundTheCorner(PracticeGround ground)
    {
        ground.AddBlock("Dummy", 3, 0, 1, 10);
        var target = ground.Target(0, 4);
        // The dragged input fixes the aim 45 degrees off the target straight ahead, so only a beam
        // thrown back by the block can reach it.
        ground.Play(Press with { attackDragged = true, attackAngle = -45, attackRange = 1 }, 2);
        return ground.Lost(target);
    }

    private static double LostBesideADyingAlly(PracticeGround ground)
    {
        var target = ground.Target(0, 2);
        ground.Kill(ground.AddAlly());
        return ground.After(0.2).Lost(target);
    }

    private static double AlliesAfterTwentySeconds(PracticeGround ground)
    {
        ground.AddAlly();
        return ground.After(20).All<AllyNPC>().Count;
    }

    private static double LostByAnAllyInTwoHits(PracticeGround ground)
    {
        var (enemy, ally) = (ground.Target(20, 0), ground.AddAlly());
        // Plain, the two hits cost 40; the shield takes one of them, which leaves 20.
        return ground.Hit(enemy, ally, 20) + ground.Hit(enemy, ally, 20);
    }

    private static double HurtBesideAnAlly(PracticeGround ground)
    {
        // The ally has to be there before the hit to take its share.
        ground.AddAlly();
        return ground.Hurt();
    }
}
