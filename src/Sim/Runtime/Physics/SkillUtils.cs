namespace Cairnfall.Sim;

public static class SkillUtils
{
    public static Fixed GetSpellLevel(Frame frame, EntityHandle spellScrollRef) =>
        frame.TryGet<SpellScroll>(spellScrollRef, out var scroll) ? scroll.Value.level : 1;

    /// Heroes do not hurt heroes, and enemies do not hurt enemies.
    public static bool IsNotFriendlyFire(Frame frame, EntityHandle invokerRef, EntityHandle targetRef)
    {
        if (frame.Has<Hero>(invokerRef) && frame.Has<Hero>(targetRef))
            return false;
        return frame.HasNot<Npc>(invokerRef) || frame.HasNot<Npc>(targetRef);
    }
}
