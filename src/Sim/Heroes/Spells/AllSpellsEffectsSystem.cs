namespace Cairnfall.Sim;

/// <summary>Runs the rule of each spell effect, of heroes and enemies alike, and passes contacts to the rules that ask for them.</summary>
public sealed class AllSpellsEffectsSystem : AllSubSystems<SpellEffect>,
    ISignalSpellHitTriggerEnter, ISignalSpellHitTrigger, ISignalSpellHitEnvironmentTrigger, ISignalSpellCollideWithHeroEnter,
    ISignalSpellEffectCreated
{
    private readonly Dictionary<SpellId, ISubSystem<SpellEffect>> spellEffectsSystems = new()
    {
        [SpellId.RainOfArrows] = new RainOfArrowsEffectSystem(),
        [SpellId.Jump] = new JumpEffectSystem(),
        [SpellId.IceField] = new IceFieldEffectSystem(),
        [SpellId.GolemSpell] = new GolemSpellEffectSystem(),
        [SpellId.TrollBossTrap] = new TrollBossPileEffectSystem(),
        [SpellId.FrogJump] = new FrogBossJumpEffectSystem(),
        [SpellId.TreantRootsSpell] = new TreantRootsSpellEffectSystem(),
    };

    /// <summary>For effects tagged SubSpellEffect. Empty: no spell has a second effect.</summary>
    private readonly Dictionary<SpellId, ISubSystem<SpellEffect>> subSpellSystems = [];

    protected override bool FilterOnAliveCharactersOnly => true;

    protected override ISubSystem<SpellEffect>? GetSystem(Frame frame, EntityHandle entity, ref SpellEffect effect)
    {
        if (frame.Find(effect.spellConfig) is not { } config)
            return null;
        var rules = frame.Has<SubSpellEffect>(entity) ? subSpellSystems : spellEffectsSystems;
        if (!rules.TryGetValue(config.spellId, out var rule))
            SimLog.LogError($"Missing system for spell '{config.spellId}'.");
        return rule;
    }

    public void SpellEffectCreated(Frame frame, EntityHandle spellEntity, EntityHandle invokerEntity) => OnCreated(frame, spellEntity);

    public void SpellHitTriggerEnter(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent, EntityHandle objectRef) =>
        RuleOf<ISpellTriggerEnter>(frame, spellEffectRef)?.SpellHitTriggerEnter(frame, spellEffectRef, ref spellComponent, objectRef);

    public void SpellHitTrigger(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent, EntityHandle objectRef) =>
        RuleOf<ISpellHitTrigger>(frame, spellEffectRef)?.SpellHitTrigger(frame, spellEffectRef, ref spellComponent, objectRef);

    public void SpellHitEnvironmentTrigger(Frame frame, EntityHandle spellEffectRef, ref SpellEffect spellComponent) =>
        RuleOf<ISpellHitEnvironmentTrigger>(frame, spellEffectRef)?.SpellHitEnvironmentTrigger(frame, spellEffectRef, ref spellComponent);

    public void SpellCollideWithHeroEnter(Frame frame, EntityHandle spellRef, EntityHandle livingObjectRef) =>
        RuleOf<ISpellWithCollider>(frame, spellRef)?.OnSpellCollideWithHero(frame, spellRef, livingObjectRef);

    private T? RuleOf<T>(Frame frame, EntityHandle entity) where T : class =>
        frame.TryGet<SpellEffect>(entity, out var effect) ? GetSystem(frame, entity, ref effect.Value) as T : null;
}
