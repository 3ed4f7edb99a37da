namespace Cairnfall.Sim;

/// <summary>
/// Walks those of a hero's active perks whose rule implements TRule, in the order in which the hero got them. The walk is empty for an
/// entity without perks.
/// PERF: a struct enumerator, because every hit and every tick takes this walk.
/// </summary>
internal ref struct ActivePerkRules<TRule> where TRule : class
{
    private readonly Frame frame;
    private readonly Dictionary<HeroPerkId, IHeroPerkSystem> rules;
    private readonly Ref<HeroPerksComponent> perks;
    private FrameDictionary<HeroPerkId, PerkData>.Walk held;

    public ActivePerkRules(Frame frame, EntityHandle hero, Dictionary<HeroPerkId, IHeroPerkSystem> rules)
    {
        this.frame = frame;
        this.rules = rules;
        if (frame.TryGet(hero, out perks))
            held = frame.JexResolveDictionary(perks.Value.perksData).GetEnumerator();
    }

    public (TRule Rule, HeldPerk Perk) Current { get; private set; }

    public readonly ActivePerkRules<TRule> GetEnumerator() => this;

    public bool MoveNext()
    {
        while (held.MoveNext())
        {
            if (!held.Current.Value.active || rules[held.Current.Key] is not TRule rule)
                continue;
            Current = (rule, new HeldPerk(frame, perks, held.Current.Key));
            return true;
        }
        return false;
    }
}
