using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// The sounds common to all characters: freezing and critical hits.
public class CharacterSFXController : SFXController<LivingObject>
{
    public static readonly SoundKey OnFreeze = new(), OnCritical = new();

    public static EventSFXData[] Everybody() =>
    [
        new(OnFreeze, Sounds.Crackle),
        new(OnCritical, Sounds.Bell) { PitchVariation = 0.04f, LockOptions = new(0.05f) },
    ];

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventModifierActivated>(HandleModifierActivated);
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
