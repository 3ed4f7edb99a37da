/*
 * Connects an item effect with the moment its hero is hit. The inherited ItemEffectActivated
 * stores the effect's strength as the Chance of a modifier, and the static OnObjectHit later reads
 * that modifier back from the victim. No state is kept in the instance, so the hit code needs only
 * the frame and the victim.
 */
namespace Cairnfall.Sim;

/// <summary>Each hit on the hero may drop a health orb beside it.</summary>
internal sealed class ChanceForHealthOrbDropWhenHitItemEffectSystem()
    : ModifierItemEffect(ModifierType.ChanceDropHealthOrbWhenHit, ParameterType.Chance)
{
    public static void OnObjectHit(Frame frame, EntityHandle victim)
    {
        // The roll comes last, so a victim without the active modifier uses up no number of
        // heroRNG; moving it forward would shift the hero's later draws. A Chance of 25 becomes
        // 0.25: a roll of 0.2 drops an orb, a roll of 0.3 does not.
        if (!frame.TryGet<Hero>(victim, out var hero) || !frame.TryGet<SimTransform>(victim, out var transform)
            || !frame.TryGet<AllModifiersComponent>(victim, out var modifiers)
            || !modifiers.Value.IsModifierActive(frame, ModifierType.ChanceDropHealthOrbWhenHit, out var effect)
            || hero.Value.heroRNG.Next() > modifiers.Value.GetModifierValue(frame, effect, ParameterType.Chance) / 100)
            return;
        // The generator goes in by reference, so numbers drawn for the landing place advance the
        // hero's own sequence. The orb gets the hero's position as well as this landing place.
        var landing = DropCollectibleHelper.GetDropCollectibleSpawnPosition(frame, victim, ref hero.Value.heroRNG);
        DropCollectibleHelper.CreateCollectible(frame, CollectibleId.HealthOrb, transform.Value.Position, landing);
    }
}
