/*
 * Guards the combat code against allocating memory once a fight is under way. The test repeats the
 * same brawl for 20 ticks and measures the bytes allocated by the current thread around it, inside
 * the tick, so that the test's own setup is not counted.
 */
namespace Cairnfall.Sim.Tests;

public class CombatCostTest
{
    /// <summary>Two hundred modifiers end and begin anew, and fifty burning blows fall in every tick.</summary>
    [Fact]
    public void A_great_fight_makes_no_garbage()
    {
        using var fight = new Fight();
        var hero = fight.AddHero(1_000_000);
        // With a million health nobody dies from blows of 10, so the ticks stay alike.
        var enemies = Enumerable.Range(0, 50).Select(_ => fight.AddEnemy(1_000_000)).ToArray();
        fight.Give(hero, ModifierType.FireElementalDamage, ParameterType.DamagePercent, 10);
        var garbage = 0L;
        for (var tick = 0; tick < 20; tick++)
        {
            fight.Do(frame =>
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                Brawl(frame, hero, enemies);
                // Each tick overwrites the last figure, so the assertion sees the twentieth tick
                // alone. The earlier ones may allocate while lists and pools grow.
                garbage = GC.GetAllocatedBytesForCurrentThread() - before;
            });
        }
        Assert.Equal(0, garbage);
    }

    private static void Brawl(Frame frame, EntityHandle hero, EntityHandle[] enemies)
    {
        foreach (var enemy in enemies)
        {
            ref var modifiers = ref frame.Get<AllModifiersComponent>(enemy);
            modifiers.ActivateModifier(frame, ModifierType.IceSlow, 1, (ParameterType.SlowDown, 10));
            modifiers.ActivateModifier(frame, ModifierType.ItemDamageReduction, 1, (ParameterType.DamageReduction, 10));
            modifiers.ActivateModifier(frame, ModifierType.AttackDamageIncrease, 1, (ParameterType.AttackDamageIncrease, 10));
            modifiers.UpdateActiveModifiers(frame);
            new Attack(hero, 10, DamageType.Character | DamageType.Melee | DamageType.Weapon)
                .AddSingleTarget(enemy).AddStun(1).TryAddMultipleElementals(frame).Perform(frame);
        }
    }
}
