/*
 * Receives modifier activation, modifier deactivation and death with empty handlers, so it neither
 * sets nor removes a mark on the entity.
 */
namespace Cairnfall.Sim;

/// Marks whoever is slowed by ice.
public sealed class IceElementalSystem : SignalOnlySystem, ISignalModifierActivated, ISignalModifierDeactivated, ISignalLivingObjectDied
{
    public void ModifierActivated(Frame frame, EntityHandle entity, ModifierType modifierType) { }

    public void ModifierDeactivated(Frame frame, EntityHandle entity, ModifierType modifierType) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }
}
