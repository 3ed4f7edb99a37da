/*
 * Links perk events to sounds; SubscribeSimulationListeners calls ListenToPerks. Events with a
 * single sound go straight to PlaySFXOnEvent, while the two handlers pick a key from the event's
 * content.
 */
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

// The moments at which a hero's perks are heard. Their clips are in HeroPerkSounds.
public sealed partial class HeroSFXController
{
    private void ListenToPerks()
    {
        Listen<EventPerkActivated>(PlaySFXOnEvent);
        Listen<EventDodge>(PlaySFXOnEvent);
        Listen<EventLifeSteal>(PlaySFXOnEvent);
        Listen<EventDamageReturned>(PlaySFXOnEvent);
        Listen<EventWaveAfterDamage>(PlaySFXOnEvent);
        Listen<EventMaxHealthChanged>(PlaySFXOnEvent);
        Listen<EventBrakeShieldStack>(PlaySFXOnEvent);
        Listen<EventHeroResurrection>(PlaySFXOnEvent);
        // The shield's start is heard through modifierSounds; this covers its end.
        PlaySFXAtEndOf(ModifierType.NullShieldPerk, OnNullShieldOff);
        Listen<EventPerkEffectEvent>(HandlePerkEffect);
        Listen<EventUpdateStackingShield>(HandleStackingShield);
    }

    private void HandlePerkEffect(EventPerkEffectEvent effect)
    {
        if (perkSounds.TryGetValue(effect.heroPerkId, out var key))
            PlaySFX(key);
    }

    /// <summary>
    /// Only a gained shield is heard; an event without added stays silent.
    /// </summary>
    private void HandleStackingShield(EventUpdateStackingShield shield)
    {
        if (shield.added)
            PlaySFX(OnStackingShield);
    }
}
