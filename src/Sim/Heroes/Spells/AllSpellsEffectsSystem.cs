namespace Cairnfall.Sim;

/// Runs the rule of each spell in the world.
public sealed class AllSpellsEffectsSystem : AllSubSystems<SpellEffect>,
    ISignalSpellHitTriggerEnter, ISignalSpellHitTrigger, ISignalSpellHitEnvironmentTrigger, ISignalSpellCollideWithHeroEnter,
    ISignalSpellEffectCreated
{
    protected override bool FilterOnAliveCharactersOnly => true;

    protected override ISubSystem<SpellEffect>? GetSystem(Frame frame, EntityHandle entity, ref SpellEffect component) => null;

    public void SpellHitTriggerEnter(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent, EntityHandle objectRef) { }

    public void SpellHitTrigger(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent, EntityHandle objectRef) { }

    public void SpellHitEnvironmentTrigger(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent) { }

    public void SpellCollideWithHeroEnter(Frame frame, EntityHandle spellRef, EntityHandle livingObjectRef) { }

    public void SpellEffectCreated(Frame frame, EntityHandle spellEntity, EntityHandle invokerEntity) { }
}
