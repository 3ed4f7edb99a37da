using static Cairnfall.Sim.Tests.Perks.Scenes;

namespace Cairnfall.Sim.Tests.Perks;

/// <summary>
/// What a card says is what happens: one scene for each perk and item effect is played without it and with it. The promised result is
/// worked out from the plain one and from the perk's record, so tuning a number changes no row.
/// </summary>
public partial class PromisesTest
{
    private const int Strength = 50;

    /// <summary>The base values of the weapon and the armor that every hero with a perk wears. A promise holds with them too.</summary>
    private const int WeaponBonus = 30, ArmorBonus = 300;

    /// <summary>These effects have no row, because no item brings them.</summary>
    private static readonly ItemEffectId[] NotOffered =
    [
        ItemEffectId.None, ItemEffectId.IceResistance, ItemEffectId.IncreaseElementalDamage, ItemEffectId.IncreaseDamageAgainstBoss,
        ItemEffectId.IncreaseAttackSpeedWhenLowHp, ItemEffectId.IncreaseElementalResistance, ItemEffectId.ChanceToBlockDamage,
        ItemEffectId.IncreaseIceEffectDuration, ItemEffectId.IncreaseRangeOfElectricity, ItemEffectId.IncreaseGoldEarned,
        ItemEffectId.RandomElementalDamage, ItemEffectId.IncreaseElectricEffectDuration,
    ];

    public static TheoryData<HeroPerkId> AllHeroPerks => [.. Enum.GetValues<HeroPerkId>().Except([HeroPerkId.None])];
    public static TheoryData<WorldPerkId> AllWorldPerks =>
        [.. Enum.GetValues<WorldPerkId>().Except([WorldPerkId.None, WorldPerkId.NormalWorld])];
    public static TheoryData<ItemEffectId> AllItemEffects => [.. OfferedEffects];

    internal static IEnumerable<ItemEffectId> OfferedEffects => Enum.GetValues<ItemEffectId>().Except(NotOffered);

    [Theory, MemberData(nameof(AllHeroPerks))]
    public void A_hero_perk_keeps_its_promise(HeroPerkId perk)
    {
        HeroItemEffect[] worn = [Item(ItemEffectId.Damage, WeaponBonus), Item(ItemEffectId.Health, ArmorBonus)];
        foreach (var hero in ConfigOf(perk).GetHeroId() is { } owner ? [owner] : HeroPerks[perk].Heroes)
        {
            using PracticeGround without = new(hero, equipment: worn), with = new(hero, equipment: worn);
            HeroPerks[perk].Check(without, with.Take(perk), ConfigOf(perk));
        }
    }

    [Theory, MemberData(nameof(AllWorldPerks))]
    public void A_world_perk_keeps_its_promise(WorldPerkId perk)
    {
        using PracticeGround without = new(HeroId.Hunter, WorldPerkId.NormalWorld), with = new(HeroId.Hunter, perk);
        WorldPerks[perk].Check(without, with, ConfigOf(perk));
    }

    [Theory, MemberData(nameof(AllItemEffects))]
    public void An_item_effect_keeps_its_promise(ItemEffectId effect)
    {
        var promise = ItemEffects[effect];
        HeroItemEffect[] worn = [Item(promise.Beside, Strength)];
        foreach (var hero in promise.Heroes)
        {
            using var without = new PracticeGround(hero, equipment: worn);
            using var with = new PracticeGround(hero, equipment: [.. worn, Item(effect, promise.Strength)]);
            promise.Check(without, with, new PerkConfig());
        }
    }

    /// <summary>The tolerance is a share of the promised difference. Rows that count draws or whole ticks need more than usual.</summary>
    private sealed record Promise(Func<PracticeGround, double> Scene, Func<Plain, double> Promised, double Tolerance = 0.03)
    {
        public HeroId[] Heroes { get; init; } = [HeroId.Hunter];

        // For item effects: the strength, and an effect that is worn in both runs.
        public int Strength { get; init; } = PromisesTest.Strength;
        public ItemEffectId Beside { get; init; }

        public void Check(PracticeGround without, PracticeGround with, PerkConfig config)
        {
            var plain = new Plain(Scene(without), without.Weapon.damage.Number(), Strength, config);
            var difference = Math.Abs(Promised(plain) - plain.Result);
            Assert.True(difference > 0.01, $"the scene gives {plain.Result} without the perk too");
            Assert.Equal(Promised(plain), Scene(with), Tolerance * difference);
        }
    }

    /// <summary>The result of the scene without the perk, and the numbers from which the promise follows.</summary>
    private sealed record Plain(double Result, double WeaponDamage, int Strength, PerkConfig Config)
    {
        public double this[ParameterType name] => Config.parameters.At(1)[name].Number();

        /// <summary>A weapon's hit with the bonus of the worn weapon.</summary>
        public double Blow => WeaponDamage + WeaponBonus;

        public double Share(ParameterType percent) => this[percent] / 100;
        public double More(ParameterType percent) => Result * (1 + Share(percent));
        public double Less(ParameterType percent) => Result * (1 - Share(percent));
    }
}
