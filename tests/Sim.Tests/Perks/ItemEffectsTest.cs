/*
 * Starts a hero on a PracticeGround with given items, the weapon's effect first and the armor's
 * second where there are two, and reads off what they do to health, damage and durations. The last
 * test asks the death-defying component directly, without any fight.
 */
using static Cairnfall.Sim.ItemEffectId;
using static Cairnfall.Sim.Tests.Perks.Scenes;

namespace Cairnfall.Sim.Tests.Perks;

/// <summary>How item effects combine and last. PromisesTest has the plain effect of each.</summary>
public class ItemEffectsTest
{
    /// <summary>
    /// (700 + 50) * 1.5 is 1125 and 700 * 1.5 + 50 is 1100, so the order shows. In the third case
    /// neither effect touches the 700.
    /// </summary>
    [Theory]
    [InlineData(Health, IncreaseHealth, (700 + 50) * 1.5)]
    [InlineData(IncreaseHealth, Health, 700 * 1.5 + 50)]
    [InlineData(IncreaseGoldEarned, (ItemEffectId)999, 700)]
    public void Effects_count_in_their_order_and_unknown_ones_are_skipped(ItemEffectId first, ItemEffectId second, double health)
    {
        using var ground = new PracticeGround(HeroId.Hunter, equipment: [Item(first, 50), Item(second, 50)]);
        Assert.Equal((health, health), (ground.HeroHealth, ground.HeroMaxHealth));
    }

    [Fact]
    public void The_armor_overwrites_the_same_effect_of_the_weapon_and_a_death_takes_nothing_away()
    {
        using var ground = new PracticeGround(HeroId.Hunter, equipment: [Item(IncreaseDamage, 100), Item(IncreaseDamage, 50)]);
        ground.Kill(ground.Hero);
        ground.Revive();
        // 36 raised by 50 %. Adding the weapon's 100 as well would give 90.
        Assert.Equal(54, ground.FirstHit());
    }

    [Fact]
    public void An_effect_for_low_health_comes_at_the_threshold_and_goes_above_it()
    {
        using var ground = new PracticeGround(HeroId.Hunter, equipment: Item(IncreaseResistsWhenLowHp, 50));
        Assert.Equal([100, 50, 100], ((int[])[36, 35, 36]).Select(percent => ground.AtHealth(percent).Hurt()));
    }

    [Fact]
    public void A_longer_element_is_for_the_enemies_not_for_the_wearer()
    {
        using var ground = new PracticeGround(HeroId.Hunter, equipment: Item(IncreaseCorruptionDuration, 100));
        Assert.Equal(2, ground.SecondsOnHero(ModifierType.CorruptionElemental), 0.1);
    }

    [Fact]
    public void The_results_of_five_deadly_hits_repeat()
    {
        using var ground = new PracticeGround(HeroId.Hunter, equipment: Item(ChanceToDefyDeath, 50));
        var defiance = ground.Component<DefyDeathItemEffectComponent>();
        var survived = Enumerable.Range(0, 10).Select(_ => defiance.CanDefyDeath()).ToArray();
        Assert.Equal(survived[..5], survived[5..]);
        // An answer that is the same every time would pass the line above; this asks for both yes
        // and no among the ten.
        Assert.Equal(2, survived.Distinct().Count());
    }
}
