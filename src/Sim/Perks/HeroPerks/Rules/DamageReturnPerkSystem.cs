/*
 * Answers an Npc's hit on the hero with an attack in the hero's name; at a DamagePercent of 20, a
 * hit of 50 returns 10.
 */
namespace Cairnfall.Sim;

/// <summary>An enemy that hits the hero takes a share of that damage itself.</summary>
internal sealed class DamageReturnPerkSystem : IHeroPerkSystem, IPerkAfterObjectHitHero
{
    public void OnObjectHitHero(Frame frame, HeldPerk perk, EntityHandle sourceRef, Fixed damage)
    {
        if (frame.HasNot<Npc>(sourceRef) || !frame.TryGet<SimTransform>(sourceRef, out var enemy))
            return;
        // Read before the attack, so the event does not depend on the enemy outlasting it.
        var enemyPosition = enemy.Value.Position;
        new Attack(perk.Hero, damage * perk[ParameterType.DamagePercent] / 100, DamageType.Character)
            .AddSingleTarget(sourceRef).MarkAsReturned().Perform(frame);
        frame.Events.DamageReturned(perk.Hero, enemyPosition);
    }
}
