using static Cairnfall.Sim.HeroPerkId;

namespace Cairnfall.Sim;

/// <summary>The rule of each hero perk. The values are in content/perks/hero; what a modifier counts for is in Formulas.</summary>
internal static class HeroPerkRules
{
    public static Dictionary<HeroPerkId, IHeroPerkSystem> Create() => new()
    {
        [Evasion] = new ModifierPerk(ModifierType.EvasionPerk),
        [LifeSteal] = new ModifierPerk(ModifierType.LifeStealPerk),
        [MoreDamage] = new ModifierPerk(ModifierType.AttackDamageIncrease),
        [MoreAttackSpeed] = new ModifierPerk(ModifierType.AttackSpeedIncrease),
        [SpecialAlsoStuns] = new ModifierPerk(ModifierType.AttackStunDuration),
        [TrapResistance] = new ModifierPerk(ModifierType.DamageResistance),
        [DoubleArrowShot] = new ModifierPerk(ModifierType.AttackDamageDecrease), // SplitBowSystem shoots the second arrow

        [LessDamageAfterDash] = new AfterDashPerk(ModifierType.LessDamageAfterDashPerk),
        [MovementSpeedAfterDash] = new AfterDashPerk(ModifierType.MovementSpeedAfterDashPerk),

        [EnergyOrbAfterKill] = new PassivePerk(), // read by DropCollectibleHelper
        [InfiniteMana] = new PassivePerk("Perks: Infinite Mana activated"), // read by LaserSystem
        [NeverEndingLife] = new PassivePerk(), // read by AllyNpcSystem

        [NullShield] = new NullShieldPerkSystem(),
        [SkillCooldownDecrease] = new SkillCooldownDecreasePerkSystem(),
        [DamageReturn] = new DamageReturnPerkSystem(),
        [AdditionalDashStack] = new AdditionalDashStackPerkSystem(),
        [PermanentLifeBoost] = new PermanentLifeBoostPerkSystem(),
        [HeroPerkId.WaveAfterDamage] = new WaveAfterDamagePerkSystem(),
        [MoreHp] = new MoreHpPerkSystem(),
        [ArrowRicochet] = new ArrowRicochetPerkSystem(),
        [ArrowsShotOnDash] = new ArrowsShotOnDashPerkSystem(),
        [HeroRageOnLowHp] = new HeroRageOnLowHpPerkSystem(),
        [HeroResurrection] = new HeroResurrectionPerkSystem(),
        [InfiniteLaserBeam] = new InfiniteLaserBeamPerkSystem(),
        [LaserSlowsDown] = new LaserSlowsDownPerkSystem(),
        [StackingShield] = new StackingShieldPerkSystem(),
        [ExplosiveArrows] = new ExplosiveArrowsPerkSystem(),
        [LaserReflect] = new LaserReflectPerkSystem(),
        [ExplodingCorpse] = new ExplodingCorpsePerkSystem(),
        [RiseFromDead] = new RiseFromDeadPerkSystem(),
        [ShieldedAlly] = new AllyShieldPerkSystem(),
        [LivingShield] = new LivingShieldPerkSystem(),
    };

    /// <summary>A perk that gives the hero a modifier with the perk's values for the rest of the match.</summary>
    private sealed class ModifierPerk(ModifierType modifier) : IHeroPerkSystem
    {
        public void HeroPerkActivated(Frame frame, HeldPerk perk) => perk.ApplyModifier(perk.Hero, modifier, 0);
    }

    /// <summary>A perk that gives the hero a modifier with the perk's values for a Duration after each dash.</summary>
    private sealed class AfterDashPerk(ModifierType modifier) : IHeroPerkSystem, IPerkAfterDash
    {
        public void OnDashCompleted(Frame frame, HeldPerk perk) => perk.ApplyModifier(perk.Hero, modifier, perk[ParameterType.Duration]);
    }

    /// <summary>A perk that acts through another rule, which asks IsPerkActive.</summary>
    private sealed class PassivePerk(string? logLine = null) : IHeroPerkSystem
    {
        public void HeroPerkActivated(Frame frame, HeldPerk perk)
        {
            if (logLine != null)
                SimLog.Log(logLine);
        }
    }
}
