namespace Cairnfall.Sim;

/// The base rule of the elements: a character has the component TMark exactly as long as the element's modifier is active.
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

    /// Also called when the modifier is renewed, so the mark may exist already.
    protected abstract void Begin(Frame frame, EntityHandle entity, ref LivingObject living);
}
