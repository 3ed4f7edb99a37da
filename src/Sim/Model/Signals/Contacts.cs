/*
 * Declares how listeners learn that entities have begun, continued or ceased to touch. Handles
 * name the two sides, and a component passed by ref is the caller's own variable, so what a
 * listener writes to it is seen by the caller and by later listeners. Gates, map mechanics and
 * spell effects also report the end of a contact; the other signals report only that it happened.
 */
namespace Cairnfall.Sim;

// Signals about trigger contacts. CollisionDispatcherSystem raises them from the reports of physics.

public interface ISignalGateTriggerEnter : ISignal
{
    void GateTriggerEnter(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate);
}

/// <summary>
/// Carries no side or direction, so it does not tell whether the character went through or turned
/// back. ISignalGateTraversedByHero reports a passage.
/// </summary>
public interface ISignalGateTriggerExit : ISignal
{
    void GateTriggerExit(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate);
}

public interface ISignalHeroTriggeredEnviroMechanicEnter : ISignal
{
    void HeroTriggeredEnviroMechanicEnter(
        Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef, ref EnviroMechanic enviroMechanic);
}

/// <summary>Also raised for characters that are not heroes.</summary>
public interface ISignalHeroTriggeredEnviroMechanicExit : ISignal
{
    void HeroTriggeredEnviroMechanicExit(
        Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef, ref EnviroMechanic enviroMechanic);
}

/// <summary>
/// Has no exit counterpart, so a listener that must know when the hero leaves has to find out by
/// itself.
/// </summary>
public interface ISignalPerkRandomizerTriggerEnter : ISignal
{
    void PerkRandomizerTriggerEnter(Frame frame, EntityHandle heroRef, EntityHandle randomizerRef, ref PerkRandomizer randomizer);
}

public interface ISignalNpcAggroTriggerEnter : ISignal
{
    void NpcAggroTriggerEnter(Frame frame, EntityHandle heroRef, EntityHandle triggerRef, ref NpcAggroTrigger trigger);
}

/// <summary>
/// Brings two handles and no component, so a listener fetches what it needs from the frame.
/// </summary>
public interface ISignalBossCollideWithDestructible : ISignal
{
    void BossCollideWithDestructible(Frame frame, EntityHandle bossRef, EntityHandle destructibleRef);
}

/// <summary>
/// The place for effects that should happen once per contact; ISignalSpellHitTrigger repeats while
/// the contact lasts.
/// </summary>
public interface ISignalSpellHitTriggerEnter : ISignal
{
    void SpellHitTriggerEnter(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent, EntityHandle objectRef);
}

/// <summary>Raised in every tick in which a character is inside the spell's trigger.</summary>
public interface ISignalSpellHitTrigger : ISignal
{
    void SpellHitTrigger(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent, EntityHandle objectRef);
}

/// <summary>
/// Ends what the enter signal began, so a listener that applied something lasting there can take it
/// back here.
/// </summary>
public interface ISignalObjectSpellTriggerExit : ISignal
{
    void ObjectSpellTriggerExit(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent, EntityHandle objectRef);
}

/// <summary>
/// Names no object that was hit: the listener learns only which spell touched the environment.
/// </summary>
public interface ISignalSpellHitEnvironmentTrigger : ISignal
{
    void SpellHitEnvironmentTrigger(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent);
}

public interface ISignalSpellCollideWithHeroEnter : ISignal
{
    void SpellCollideWithHeroEnter(Frame frame, EntityHandle spellRef, EntityHandle livingObjectRef);
}

public interface ISignalProjectileHitEnvironmentTrigger : ISignal
{
    void ProjectileHitEnvironmentTrigger(Frame frame, EntityHandle projectileEntity, ref ProjectileComponent projectileComponent);
}

/// <summary>
/// Unlike the environment signal above, this one passes the object that was hit as objectRef.
/// </summary>
public interface ISignalProjectileHitTriggerEnter : ISignal
{
    void ProjectileHitTriggerEnter(
        Frame frame, EntityHandle projectileEntity, ref ProjectileComponent projectileComponent, EntityHandle objectRef);
}
