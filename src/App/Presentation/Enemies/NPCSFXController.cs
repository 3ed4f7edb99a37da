using Cairnfall.App.Match;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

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
