using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The sounds common to all characters: freezing, critical hits and the shield of a helper.</summary>
public class CharacterSFXController : SFXController<LivingObject>
{
    public static readonly SoundKey OnFreeze = new(), OnCritical = new(), OnAllyShieldOff = new();

    public static EventSFXData[] Everybody() =>
    [
        new(OnFreeze, Sounds.Crackle),
        new(OnAllyShieldOff, HeroPerkSounds.Shatter with { Volume = 0.25f }) { LockOptions = new(0.1f) },
        new(OnCritical, Sounds.Bell) { PitchVariation = 0.04f, LockOptions = new(0.05f) },
    ];

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventModifierActivated>(HandleModifierActivated);
        PlaySFXAtEndOf(ModifierType.ShieldedAllyPerk, OnAllyShieldOff);
        Listen<EventObjectDealDamage>(HandleDamage);
    }

    protected virtual void HandleModifierActivated(EventModifierActivated modifier)
    {
        if (modifier.type == ModifierType.IceFreeze)
            PlaySFX(OnFreeze);
    }

    private void HandleDamage(EventObjectDealDamage hit)
    {
        if (hit.details.isCritical)
            PlaySFX(OnCritical);
    }
}
