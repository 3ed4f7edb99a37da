using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>Hides an enemy while it waits in its pool.</summary>
public sealed class PoolObjectView : SimulationView<PoolObjectComponent>
{
    protected override void Initialize(PoolObjectComponent pooled) => Object.Active = pooled.IsActive;

    protected override void SubscribeSimulationListeners()
    {
        SimulationEventDispatcher.AddListener<EventEntityBackToPool>(EntityRef, Hide);
        SimulationEventDispatcher.AddListener<EventEntityTakenFromPool>(EntityRef, Appear);
    }

    protected override void UnsubscribeSimulationListeners()
    {
        SimulationEventDispatcher.RemoveListener<EventEntityBackToPool>(EntityRef, Hide);
        SimulationEventDispatcher.RemoveListener<EventEntityTakenFromPool>(EntityRef, Appear);
    }

    private void Hide(EventEntityBackToPool parked) => Object.Active = false;
    private void Appear(EventEntityTakenFromPool taken) => Object.Active = true;
}
