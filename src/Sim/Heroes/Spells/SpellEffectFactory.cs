namespace Cairnfall.Sim;

/// <summary>Spell effects are made in two steps: the caster creates one, fills the kind's component, and launches it.</summary>
public static class SpellEffectFactory
{
    /// <summary>The effect stands at the caster's position. None if the spell has no effect template or the caster no transform.</summary>
    public static EntityHandle CreateSpellEffect(Frame frame, EntityHandle invoker, AssetId spellConfig, FixedVec3 targetPosition)
    {
        if (!frame.TryGet<SimTransform>(invoker, out var caster))
            return EntityHandle.None;
        var config = frame.Find<SpellConfig>(spellConfig);
        var entity = config == null || config.effectRef.IsNone ? EntityHandle.None : frame.Create(config.effectRef.Id);
        if (!frame.TryGet<SpellEffect>(entity, out var effect))
        {
            SimLog.LogError($"{invoker} casts nothing: there is no effect of the spell {spellConfig}");
            return EntityHandle.None;
        }
        if (frame.TryGet<SimTransform>(entity, out var transform))
            transform.Value.Position = caster.Value.Position;
        effect.Value = new SpellEffect
        {
            spellConfig = config, invoker = invoker, sourcePosition = caster.Value.Position, targetPosition = targetPosition,
        };
        return entity;
    }

    /// <summary>Starts the effect's rule and tells the views.</summary>
    public static void Launch(Frame frame, EntityHandle effectRef)
    {
        var invoker = frame.Get<SpellEffect>(effectRef).invoker;
        frame.Signals.SpellEffectCreated(effectRef, invoker);
        frame.Events.SpellEffectCreated(invoker, effectRef, frame.Number);
    }
}
