namespace Cairnfall.Sim;

/// <summary>Runs the rule of each hero's spell.</summary>
public sealed class AllSpellScrollsSystem : AllSubSystems<SpellScroll>, ISignalSpellScrollCreated
{
    private readonly Dictionary<SpellId, ISubSystem<SpellScroll>> rules = new()
    {
        [SpellId.RainOfArrows] = new RainOfArrowsScrollSystem(),
        [SpellId.Jump] = new JumpScrollSystem(),
        [SpellId.FireBall] = new FireBallScrollSystem(),
        [SpellId.IceField] = new IceFieldScrollSystem(),
        [SpellId.IceBomb] = new IceBombScrollSystem(),
        [SpellId.GolemSpell] = new GolemSpellScrollSystem(),
    };

    protected override bool FilterOnAliveCharactersOnly => true;

    protected override ISubSystem<SpellScroll>? GetSystem(Frame frame, EntityHandle entity, ref SpellScroll scroll)
    {
        if (frame.Find(scroll.spellConfig) is not { } config)
        {
            SimLog.LogError("[AllSpellScrollsSystem] Spell config is null.");
            return null;
        }
        if (!rules.TryGetValue(config.spellId, out var rule))
            SimLog.LogError($"[AllSpellScrollsSystem] Missing system for spell scroll '{config.spellId}'.");
        return rule;
    }

    public void SpellScrollCreated(Frame frame, EntityHandle owner) => OnCreated(frame, owner);
}
