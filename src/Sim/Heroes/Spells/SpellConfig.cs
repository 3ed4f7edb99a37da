namespace Cairnfall.Sim;

public sealed partial class SpellConfig
{
    /// Spells of enemies have no scroll.
    public override void Check(ContentCheck check)
    {
        if (!scrollRef.IsNone)
            check.Needs<SpellScroll_Prototype>(nameof(scrollRef), scrollRef);
        if (!effectRef.IsNone)
            check.Needs<SpellEffect_Prototype>(nameof(effectRef), effectRef);
    }
}
