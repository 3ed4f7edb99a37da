namespace Cairnfall.Sim;

/// What all elements share: whoever is under the element's modifier carries its mark, exactly as long.
public abstract class ElementalSystem<TMark>(ModifierType element) : TickSystem,
    ISignalModifierActivated, ISignalModifierDeactivated, ISignalLivingObjectDied where TMark : unmanaged, IComponent
{
    public override void Update(Frame frame) { }

    public void ModifierActivated(Frame frame, EntityHandle entity, ModifierType modifierType)
    {
        if (modifierType == element && frame.TryGet<LivingObject>(entity, out var living) && living.Value.IsAlive)
            Begin(frame, entity, ref living.Value);
    }

    public void ModifierDeactivated(Frame frame, EntityHandle entity, ModifierType modifierType)
    {
        if (modifierType == element)
            frame.Remove<TMark>(entity);
    }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType)
    {
        if (frame.TryGet<AllModifiersComponent>(victim, out var modifiers))
            modifiers.Value.DeactivateModifierManually(frame, element);
    }

    /// Also when the modifier was renewed: then the mark may be there already.
    protected abstract void Begin(Frame frame, EntityHandle entity, ref LivingObject living);
}
