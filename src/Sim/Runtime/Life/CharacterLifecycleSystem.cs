/*
 * Turns a death or a hero's respawn into a State and walks the arrays of LifecycleOrder with it.
 * CharacterLifecycleChanged starts with the character's own components, goes on to the hero's
 * weapon, spell and dash entities, and ends with the AI components. Each reaction looks its
 * component up when called and skips an entity that lacks it.
 */
namespace Cairnfall.Sim;

/// <summary>Calls ICharacterLifecycle on the components of a character that dies or respawns.</summary>
public sealed class CharacterLifecycleSystem : SignalOnlySystem,
    ISignalHeroRespawned, ISignalLivingObjectDied, IComponentAdded<LivingObject>
{
    public enum State { TemporaryDeath = 1, PermanentDeath = 2, Respawn = 3 }

    public void HeroRespawned(Frame frame, EntityHandle heroRef) => CharacterLifecycleChanged(frame, State.Respawn, heroRef);

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) =>
        CharacterLifecycleChanged(frame, permanentDeath ? State.PermanentDeath : State.TemporaryDeath, victim);

    /// <summary>
    /// The owner must be set before health is written, because SetCurrentHealth adds and removes
    /// the DeadObject tag through it.
    /// </summary>
    public void OnAdded(Frame frame, EntityHandle entity, ref LivingObject living) => living.owner = entity;

    public static void CharacterLifecycleChanged(Frame frame, State state, EntityHandle entity)
    {
        Tell(frame, state, entity, LifecycleOrder.Character);
        if (frame.TryGet<Hero>(entity, out var hero))
        {
            Tell(frame, state, hero.Value.weaponRef, LifecycleOrder.Weapon);
            Tell(frame, state, hero.Value.spellScrollRef, LifecycleOrder.Spell);
            Tell(frame, state, hero.Value.dashAbilityRef, LifecycleOrder.Dash);
        }
        if (frame.Has<AI>(entity))
            Tell(frame, state, entity, LifecycleOrder.Mind);
    }

    private static void Tell(Frame frame, State state, EntityHandle entity, LifecycleReaction[] reactions)
    {
        foreach (var reaction in reactions)
            reaction.Notify(frame, entity, state);
    }
}
