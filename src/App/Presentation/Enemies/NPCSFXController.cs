using Cairnfall.App.Match;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// Plays an enemy's sounds, above all its attack warning.
public class NPCSFXController : SFXController<Npc>, IPoolObjectView
{
    public void ResetView() => PlayInitSFX();

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventNpcPerformedAttack>(PlaySFXOnEvent);
        Listen<EventNpcAttackWarning>(PlaySFXOnEvent);
        Listen<EventNpcFirstOffence>(PlaySFXOnEvent);
        Listen<EventArmorRemoved>(PlaySFXOnEvent);
        Listen<EventMovingObjectBeginTeleport>(PlaySFXOnEvent);
        Listen<EventObjectDealDamage>(PlaySFXOnEvent);
    }
}
