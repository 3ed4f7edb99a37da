/*
 * Turns kills into shorter waits for the hero's spell. Activation, inherited from
 * ModifierItemEffect, leaves a modifier with the percentage on the hero, and the static
 * OnObjectDied looks it up on the killer and moves the scroll's cast timer forward. It changes the
 * running timer only, not the scroll's currentCooldown.
 */
namespace Cairnfall.Sim;

/// <summary>Each kill by the hero skips a share of what is left of its spell's cooldown.</summary>
internal sealed class SpellCooldownDecreaseOnKillItemEffectSystem()
    : ModifierItemEffect(ModifierType.ItemSpellCooldownReductionOnKill, ParameterType.CooldownDecrease)
{
    public static void OnObjectDied(Frame frame, EntityHandle killer)
    {
        // A killer that is no hero, has no spell scroll or lacks the active modifier ends here, so
        // the method can be called for deaths of any cause.
        if (!frame.TryGet<Hero>(killer, out var hero) || !frame.TryGet<SpellScroll>(hero.Value.spellScrollRef, out var scroll)
            || !frame.TryGet<AllModifiersComponent>(killer, out var modifiers)
            || !modifiers.Value.IsModifierActive(frame, ModifierType.ItemSpellCooldownReductionOnKill, out var effect))
            return;
        SimLog.Log("Decrease Spell Cooldown");
        // Refers to the timer inside the scroll component, so that the calls below change the
        // stored timer and not a local copy.
        ref var cooldown = ref scroll.Value.castCooldown;
        var left = cooldown.GetLeftTime(frame);
        // The share is of the time left, not of the full cooldown. With 8 seconds left and a value
        // of 25, a kill skips 2 and leaves 6; the next kill at that moment skips 1.5.
        var skip = left * (modifiers.Value.GetModifierValue(frame, effect, ParameterType.CooldownDecrease) / 100);
        // A value of 100 or more would skip all that is left or go past it, so the timer is
        // stopped instead. A timer with nothing left also takes that branch, since 0 is not less
        // than 0.
        if (skip < left)
            cooldown.FastForward(skip);
        else
            cooldown.StopTimer();
    }
}
