/*
 * Applies a cooldown effect in two ways: the base class records it as a modifier, and the override
 * cuts the scroll's stored cooldown by the same percentage.
 */
namespace Cairnfall.Sim;

/// <summary>Shortens the cooldown of the hero's spell for the whole match.</summary>
internal sealed class CooldownDecreaseItemEffectSystem()
    : ModifierItemEffect(ModifierType.ItemCooldownReduction, ParameterType.CooldownDecrease)
{
    /// <summary>
    /// The cut is taken from the present value, so repeated activations compound: a cooldown of 8
    /// with strength 25 becomes 6, and a second such effect makes it 4.5. The hero must already
    /// have its spell scroll; otherwise only the modifier is set.
    /// </summary>
    public override void ItemEffectActivated(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect)
    {
        base.ItemEffectActivated(frame, heroRef, itemEffect);
        if (frame.TryGet<Hero>(heroRef, out var hero) && frame.TryGet<SpellScroll>(hero.Value.spellScrollRef, out var scroll))
            scroll.Value.currentCooldown -= scroll.Value.currentCooldown * itemEffect.effectStat / 100;
    }
}
