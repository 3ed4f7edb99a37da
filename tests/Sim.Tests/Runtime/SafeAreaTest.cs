/*
 * Checks when a hero gains and loses the DamageReductionInSafeArea modifier. The first test walks
 * a hero through a gate with a trigger collider, so physics reports the exit. The second raises
 * GateTriggerExit by hand, to try each gate type, function and side without movement. Both build
 * gates with AddGate, which adds no collider.
 */
namespace Cairnfall.Sim.Tests;

public class SafeAreaTest
{
    /// <summary>With real bodies. A dash that begins in the gate does not end the stay in it.</summary>
    [Fact]
    public void Nobody_is_hurt_before_he_has_left_the_start_room()
    {
        using var arena = new Arena(".\n.\ng\n.\na");
        arena.Do(frame =>
        {
            var gate = AddGate(frame, arena['g'], SimGateType.StartRoom, SimGateFunction.Exit);
            var layer = GameLayers.Table.IndexOf("Gate");
            // As a trigger the box reports the hero without blocking the way.
            frame.Set(gate, new SimCollider { Shape = SimShape.Box(new(1, 1, 1)), Layer = layer, Enabled = true, IsTrigger = true });
        });
        var hero = arena.Enter('a', "Hero");
        bool IsSafe() => arena.Frame.Get<AllModifiersComponent>(hero).IsModifierActive(arena.Frame, ModifierType.DamageReductionInSafeArea);
        arena.Do(frame =>
        {
            frame.Set(hero, new Hero());
            frame.Signals.HeroInitialized(hero, default);
        });
        Assert.True(IsSafe());

        arena.Steer(hero, 0, 1);
        // Waiting for a place instead of a number of ticks brings the hero into the gate whatever
        // his speed.
        while (arena.PlaceOf(hero).Z < 5.5)
            arena.Wait(1);
        // Changes the layer while the hero is inside, as a dash does. This must not pass for an
        // exit, so he is still safe two ticks later.
        arena.Do(frame => frame.Get<SimCollider>(hero).Layer = GameLayers.Table.IndexOf("IgnoreHeroCollision"));
        arena.Wait(2);
        Assert.True(IsSafe());
        // He is still steered forward, and these ticks take him out on the far side, where
        // protection ends.
        arena.Wait(10);
        Assert.False(IsSafe());
        arena.Steer(hero, 0, -1);
        // Long enough to cross the gate again and leave it on the side of the start room, which
        // restores protection.
        arena.Wait(40);
        Assert.True(IsSafe());
    }

    /// <summary>The side on which a hero leaves the gate, and whether it is protected there. Null: unchanged.</summary>
    [Theory]
    [InlineData(SimGateType.StartRoom, SimGateFunction.Exit, false, true)]
    [InlineData(SimGateType.StartRoom, SimGateFunction.Exit, true, false)]
    [InlineData(SimGateType.PerksRoom, SimGateFunction.Entrance, true, true)]
    [InlineData(SimGateType.PerksRoom, SimGateFunction.Entrance, false, false)]
    [InlineData(SimGateType.PerksRoom, SimGateFunction.Exit, true, false)]
    [InlineData(SimGateType.PerksRoom, SimGateFunction.Exit, false, true)]
    [InlineData(SimGateType.PerksRoom, SimGateFunction.Undefined, true, null)]
    [InlineData(SimGateType.LockedArea, SimGateFunction.Entrance, true, null)]
    public void Gates_lead_into_safety_and_out_of_it(SimGateType type, SimGateFunction function, bool isBehind, bool? isSafe)
    {
        using var arena = new Arena(".\ng\n.");
        var hero = arena.Enter('g', "Hero");
        // Both starting states are tried, so a gate that does nothing cannot pass by luck. Where
        // isSafe is null, the starting state itself is expected.
        foreach (var wasSafe in (bool[])[false, true])
        {
            arena.Do(frame =>
            {
                frame.Set(hero, new Hero());
                // The gate is moved, not the hero: at Z - 1 it leaves him on its +Z side, which is
                // what isBehind means here.
                var gate = AddGate(frame, arena['g'] - new FixedVec3(0, 0, isBehind ? 1 : -1), type, function);
                ref var modifiers = ref frame.Get<AllModifiersComponent>(hero);
                // The hero is kept for both passes, so what the first one left must be cleared.
                modifiers.DeactivateAll(frame);
                if (wasSafe)
                    modifiers.ActivateModifier(frame, ModifierType.DamageReductionInSafeArea, 0);
                frame.Signals.GateTriggerExit(hero, gate, ref frame.Get<Gate>(gate));
                // modifiers is a reference to the component, so it shows what the signal changed.
                Assert.Equal(isSafe ?? wasSafe, modifiers.IsModifierActive(frame, ModifierType.DamageReductionInSafeArea));
            });
        }
    }

    private static EntityHandle AddGate(Frame frame, FixedVec3 place, SimGateType type, SimGateFunction function)
    {
        var gate = frame.Create();
        // Unturned, the gate has its two sides along Z, which the tests rely on.
        frame.Set(gate, new SimTransform { Position = place, Rotation = FixedQuat.Identity });
        frame.Set(gate, new Gate { gateType = type, gateFunction = function, myEntityRef = gate });
        return gate;
    }
}
