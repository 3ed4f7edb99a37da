namespace Cairnfall.Sim;

/// <summary>Shortens the cooldown of the hero's spell, including one that is running.</summary>
internal sealed class SkillCooldownDecreasePerkSystem : IHeroPerkSystem
{
    /// <summary>Starts from currentCooldown: equipment shortens that, and the timer learns of it only at the next cast.</summary>
    public void HeroPerkActivated(Frame frame, HeldPerk perk)
    {
        if (!frame.TryGet<Hero>(perk.Hero, out var hero) || !frame.TryGet<SpellScroll>(hero.Value.spellScrollRef, out var scroll))
            return;
        scroll.Value.currentCooldown = scroll.Value.currentCooldown * (100 - perk[ParameterType.CooldownDecrease]) / 100;
        scroll.Value.castCooldown.SetTimer(scroll.Value.currentCooldown);
    }
}
