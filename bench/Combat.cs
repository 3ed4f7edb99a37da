/*
 * Times one pass of modifier expiry, fifty modifier queries and fifty hits in a hand-built frame.
 * Run starts a match with three systems, builds a hero and fifty enemies with AddFighter, and
 * hands the pass to Measure.Time. The modifiers system is updated directly, so no full tick
 * surrounds it.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>Fifty enemies under four modifiers each, and all of them are hit in every tick.</summary>
public static class Combat
{
    /// <summary>
    /// Four types on each of fifty enemies make the 200 in the benchmark's name; the hero's own
    /// four come on top.
    /// </summary>
    private static readonly ModifierType[] Modifiers =
        [ModifierType.IceSlow, ModifierType.ItemDamageReduction, ModifierType.AttackDamageIncrease, ModifierType.ItemTrapResistance];

    public static void Run()
    {
        var expiry = new AllModifiersSystem();
        var match = new Match
        {
            Config = new RuntimeConfig(), Assets = new AssetDatabase(),
            Systems = new SystemList([expiry, new CharacterLifecycleSystem(), new ArmorSystem()]),
        };
        using var frame = Frame.Start(match);
        var hero = AddFighter(frame);
        frame.Set(hero, new Hero());
        var enemies = Enumerable.Range(0, 50).Select(_ => AddFighter(frame)).ToArray();

        Measure.Time("combat-200-modifiers-and-50-hits", 20, 0.1, () =>
        {
            expiry.Update(frame);
            foreach (var enemy in enemies)
            {
                frame.Get<AllModifiersComponent>(enemy).GetCombinedMovementModifierValue(frame);
                new Attack(hero, 1, DamageType.Character | DamageType.Melee | DamageType.Weapon).AddSingleTarget(enemy).Perform(frame);
            }
            // Delivery stands inside the timed body, so its cost counts; the handler discards each
            // event.
            match.Events.Deliver(static _ => { });
        });
    }

    private static EntityHandle AddFighter(Frame frame)
    {
        var fighter = frame.Create();
        frame.Set(fighter, new SimTransform { Rotation = FixedQuat.Identity });
        frame.Set(fighter, new LivingObject());
        // Get reaches the component that Set has just stored, so the two can't swap places.
        frame.Get<LivingObject>(fighter).Initialize(frame, 1_000_000_000);
        frame.Set(fighter, new AllModifiersComponent());
        foreach (var type in Modifiers)
            frame.Get<AllModifiersComponent>(fighter).ActivateModifier(frame, type, 0, (ParameterType.DamageReduction, 5));
        return fighter;
    }
}
