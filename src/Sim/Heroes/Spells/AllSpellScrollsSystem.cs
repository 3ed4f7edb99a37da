namespace Cairnfall.Sim;

/// Runs the rule of each hero's spell. A spell without a rule cannot be cast.
public sealed class AllSpellScrollsSystem : AllSubSystems<SpellScroll>, ISignalSpellScrollCreated
{
    private static readonly IReadOnlyDictionary<SpellId, ISubSystem<SpellScroll>> Rules =
        new Dictionary<SpellId, ISubSystem<SpellScroll>>();

    /// The interface shows the spell button only for spells that have a rule.
    public static bool HasRule(SpellId spellId) => Rules.ContainsKey(spellId);

    protected override bool FilterOnAliveCharactersOnly => true;

    protected override bool ShouldUpdateThisComponent(Frame frame, EntityHandle entity, ref SpellScroll scroll) => HasRule(scroll.spellId);

    protected override ISubSystem<SpellScroll>? GetSystem(Frame frame, EntityHandle entity, ref SpellScroll scroll) =>
        Rules.GetValueOrDefault(scroll.spellId);

    public void SpellScrollCreated(Frame frame, EntityHandle owner) => OnCreated(frame, owner);
}
