namespace Cairnfall.Sim;

public static class SkillUtils
{
    public static Fixed GetSpellLevel(Frame frame, EntityHandle spellScrollRef) =>
        frame.TryGet<SpellScroll>(spellScrollRef, out var scroll) ? scroll.Value.level : 1;
}
