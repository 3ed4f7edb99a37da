/*
 * Takes the tick, the modifier signals and the death signal without acting on them: the method
 * bodies are empty, so it changes nothing in the frame.
 */
namespace Cairnfall.Sim;

/// Burns whoever is on fire.
public sealed class FireElementalSystem : TickSystem, ISignalModifierActivated, ISignalModifierDeactivated, ISignalLivingObjectDied
{
    public override void Update(Frame frame) { }

    public void ModifierActivated(Frame frame, EntityHandle entity, ModifierType modifierType) { }

    public void ModifierDeactivated(Frame frame, EntityHandle entity, ModifierType modifierType) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }
}
