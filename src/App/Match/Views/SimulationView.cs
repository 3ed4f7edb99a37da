using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>A view that resets itself when its entity is taken from the pool again.</summary>
public interface IPoolObjectView
{
    void ResetView();
}

/// <summary>Base of views of one component. A view only reads the match. Overrides of OnWake must call the base.</summary>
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

    /// <summary>Called once, with the component's current value.</summary>
    protected abstract void Initialize(T component);

    protected virtual void SubscribeSimulationListeners() { }

    /// <summary>Removes the listeners added with Listen.</summary>
    protected virtual void UnsubscribeSimulationListeners()
    {
        foreach (var end in endsOfListening)
            end();
        endsOfListening.Clear();
    }

    /// <summary>Subscribes to an event about this view's entity until the view ends.</summary>
    protected void Listen<TEvent>(Action<TEvent> callback) where TEvent : EventDispatchable
    {
        SimulationEventDispatcher.AddListener(EntityRef, callback);
        endsOfListening.Add(() => SimulationEventDispatcher.RemoveListener(EntityRef, callback));
    }

    /// <summary>Called when the entity is destroyed with a final effect.</summary>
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
