namespace Cairnfall.Sim;

/// <summary>The rule of one kind of spell effect. T is its own component. A step is skipped when T or the transform is missing.</summary>
public abstract class BaseSpellEffectSystem<T> : ISubSystem<SpellEffect> where T : unmanaged, IComponent
{
    public void OnCreated(Frame frame, EntityHandle entity, ref SpellEffect effect)
    {
        if (frame.TryGet<T>(entity, out var own) && frame.TryGet<SimTransform>(entity, out var transform))
            OnCreated(frame, entity, ref transform.Value, ref effect, ref own.Value);
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref SpellEffect effect)
    {
        if (frame.TryGet<T>(entity, out var own) && frame.TryGet<SimTransform>(entity, out var transform))
            PrePhysicsUpdate(frame, entity, ref transform.Value, ref effect, ref own.Value);
    }

    public void Update(Frame frame, EntityHandle entity, ref SpellEffect effect)
    {
        if (frame.TryGet<T>(entity, out var own) && frame.TryGet<SimTransform>(entity, out var transform))
            UpdateSpell(frame, entity, ref transform.Value, ref effect, ref own.Value);
    }

    protected abstract void OnCreated(Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref T own);

    protected virtual void PrePhysicsUpdate(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref T own) { }

    protected virtual void UpdateSpell(Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref T own) { }

    protected static void DestroySpellEffect(Frame frame, EntityHandle entity)
    {
        frame.Events.ControlledDestruction(entity);
        frame.Destroy(entity);
    }
}

// A rule whose effect has a collider implements one of these to hear of its contacts.

public interface ISpellTriggerEnter
{
    void SpellHitTriggerEnter(Frame frame, EntityHandle spellRef, ref SpellEffect effect, EntityHandle targetEntity);
}

/// <summary>Called in every tick in which the target stands in the trigger.</summary>
public interface ISpellHitTrigger
{
    void SpellHitTrigger(Frame frame, EntityHandle spellRef, ref SpellEffect effect, EntityHandle targetEntity);
}

public interface ISpellHitEnvironmentTrigger
{
    void SpellHitEnvironmentTrigger(Frame frame, EntityHandle spellRef, ref SpellEffect effect);
}

public interface ISpellWithCollider
{
    void OnSpellCollideWithHero(Frame frame, EntityHandle spellRef, EntityHandle heroRef);
}
