namespace Cairnfall.Sim;

/// Gives armor to enemies whose module has that gift, and takes it back.
public sealed class ArmorSystem : SignalOnlySystem, ISignalModifierActivated, ISignalModifierDeactivated, ISignalLivingObjectDied
{
    public void ModifierActivated(Frame frame, EntityHandle entity, ModifierType modifierType) { }

    public void ModifierDeactivated(Frame frame, EntityHandle entity, ModifierType modifierType) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }
}
