using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Forgets what it showed, because its entity was taken from its pool and begins anew.
public interface IPoolObjectView
{
    void ResetView();
}

/// Shows one component of its entity. It reads the match and never writes. Whoever extends OnWake calls the base.
public abstract class SimulationView<T> : GameBehaviour where T : unmanaged, IComponent
{
    private readonly List<Action> endsOfListening = [];
    private EntityLifeTimeManager? lifeTimeManager;

    public EntitySceneView? EntityView => field ??= Object.GetAbove<EntitySceneView>();
    public EntityHandle EntityRef => EntityView?.EntityRef ?? EntityHandle.None;
    public bool ReceivedEntityDestroy => lifeTimeManager?.ReceivedEntityDestroy ?? false;

    protected override void OnWake()
    {
        if (EntityView is null)
            Show.Log.Error($"[SimulationView<{GetType().Name}>] There is no entity view. Entity:{EntityRef}");
        lifeTimeManager = EntityView?.Object.Get<EntityLifeTimeManager>();
        if (lifeTimeManager is null)
        {
            Show.Log.Error($"[SimulationView<{GetType().Name}>] There is no entity life time manager. Entity:{EntityRef}");
            return;
        }
        lifeTimeManager.OnEntityReadyToInit += TryInitialize;
        lifeTimeManager.OnControlledDestruction += HandleControlledDestruction;
        lifeTimeManager.OnUnsubscribeFromSimulation += UnsubscribeAllSimulationListeners;
        lifeTimeManager.OnViewDestroy += OnViewDestroy;
    }

    /// Once, with the component as it is then.
    protected abstract void Initialize(T component);

    protected virtual void SubscribeSimulationListeners() { }

    /// Whatever was begun with Listen ends here.
    protected virtual void UnsubscribeSimulationListeners()
    {
        foreach (var end in endsOfListening)
            end();
        endsOfListening.Clear();
    }

    /// To events about its own entity, from now to the end of the view.
    protected void Listen<TEvent>(Action<TEvent> callback) where TEvent : EventDispatchable
    {
        var entity = EntityRef;
        SimulationEventDispatcher.AddListener(entity, callback);
        endsOfListening.Add(() => SimulationEventDispatcher.RemoveListener(entity, callback));
    }

    /// The entity ends with an effect.
    protected virtual void HandleControlledDestruction() { }

    protected virtual void OnViewDestroy()
    {
        lifeTimeManager!.OnEntityReadyToInit -= TryInitialize;
        lifeTimeManager.OnControlledDestruction -= HandleControlledDestruction;
        lifeTimeManager.OnUnsubscribeFromSimulation -= UnsubscribeAllSimulationListeners;
        lifeTimeManager.OnViewDestroy -= OnViewDestroy;
    }

    private void TryInitialize()
    {
        if (KelSimulation.Frame is { } frame && frame.TryGet<T>(EntityRef, out var component))
            Initialize(component.Value);
        SubscribeSimulationListeners();
        if (KelSimulation.Frame?.Has<PoolObjectComponent>(EntityRef) != true)
            return;
        SimulationEventDispatcher.AddListener<EventEntityTakenFromPool>(EntityRef, HandleEntityTakenFromPool);
        (this as IPoolObjectView)?.ResetView();
    }

    private void UnsubscribeAllSimulationListeners()
    {
        SimulationEventDispatcher.RemoveListener<EventEntityTakenFromPool>(EntityRef, HandleEntityTakenFromPool);
        UnsubscribeSimulationListeners();
    }

    private void HandleEntityTakenFromPool(EventEntityTakenFromPool taken) => (this as IPoolObjectView)?.ResetView();
}
