namespace Cairnfall.Sim;

/// <summary>The base rule of the elements: a character has the component TMark exactly while the element's modifier is active.</summary>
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

    /// <summary>Also called when the modifier is renewed, so the mark may exist already.</summary>
    protected abstract void Begin(Frame frame, EntityHandle entity, ref LivingObject living);
}
