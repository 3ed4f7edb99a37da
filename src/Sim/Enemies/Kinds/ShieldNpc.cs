/*
 * The shield is the modifier LessDamageFromFront, switched around each attack of an ordinary melee
 * enemy. CacheParameters raises it at creation, OnWarningReceived takes it away and
 * OnFinishedAttack raises it again, while the blow itself is left to MeleeNpcBaseSystem.
 */
using System.Diagnostics.CodeAnalysis;
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct ShieldNpc : IComponent, IMeleeNpc
{
    public MeleeCone cone;

    /// <summary>Reduction of damage from the front, in percent.</summary>
    public Fixed damageReduction;
    public Fixed shieldAngle;

    /// <summary>
    /// The base class writes parameters and scheduled queries through this reference; on a copy
    /// they would be lost.
    /// </summary>
    [UnscopedRef] public ref MeleeCone Cone => ref cone;
}

/// <summary>The shield bearer's rule: less damage from the front, except from its warning to the end of its attack.</summary>
public sealed class ShieldNpcSystem : MeleeNpcBaseSystem<ShieldNpc>
{
    protected override void CacheParameters(Frame frame, ref Npc npc, ref ShieldNpc shield, NpcConfig config)
    {
        base.CacheParameters(frame, ref npc, ref shield, config);
        var numbers = config.parameters.At(npc.npcLevel);
        shield.damageReduction = numbers[DamageReduction];
        shield.shieldAngle = numbers[ShieldAngle];
        // Comes after both fields are filled, because RaiseShield hands their values to the
        // modifier.
        RaiseShield(frame, npc.entityRef, shield);
    }

    protected override void OnWarningReceived(Frame frame, EntityHandle entity, ref Npc npc, ref ShieldNpc shield)
    {
        base.OnWarningReceived(frame, entity, ref npc, ref shield);
        if (frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.LessDamageFromFront);
    }

    protected override void OnFinishedAttack(Frame frame, EntityHandle entity, ref Npc npc, ref ShieldNpc shield) =>
        RaiseShield(frame, entity, shield);

    /// <summary>
    /// An enemy without AllModifiersComponent simply fights without a shield.
    /// </summary>
    private static void RaiseShield(Frame frame, EntityHandle entity, in ShieldNpc shield)
    {
        if (frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            modifiers.Value.ActivateModifier(
                frame, ModifierType.LessDamageFromFront, 0,
                (ParameterType.Angle, shield.shieldAngle), (ParameterType.DamageReduction, shield.damageReduction));
    }
}
