using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Drives the life cycle of one entity's views: ready, final effect, destroyed. Only this class disposes of the view.</summary>
public sealed class EntityLifeTimeManager : GameBehaviour
{
    private bool waitForActivation;
    private bool isListening;

    /// <summary>From now on views may read their entity and subscribe to its events.</summary>
    public event Action? OnEntityReadyToInit;

    /// <summary>The entity is destroyed with a final effect, which its views should play.</summary>
    public event Action? OnControlledDestruction;
    public event Action? OnUnsubscribeFromSimulation;
    public event Action? OnEntityDestroy;
    public event Action? OnViewDestroy;

    public bool ControlledDestruction { get; private set; }
    public bool DestroyHandled { get; private set; }
    public bool ReceivedEntityDestroy { get; private set; }

    /// <summary>How long the view stays for its final effect, in seconds.</summary>
    public float ViewDestructionDelay { get; init; }

    public EntitySceneView EntityView => field ??= Object.Get<EntitySceneView>()!;
    public EntityHandle EntityRef => EntityView.EntityRef;

    protected override void OnWake() => EntityView.OnEntityDestroyed += HandleEntityDestroyed;

    protected override void GameReady()
    {
        if (EntityRef.IsValid)
            Begin();
        else if (Object.ActiveInHierarchy)
            StartRoutine(WaitForCorrectEntityRef());
        else
            waitForActivation = true;
    }

    protected override void OnEnabled()
    {
        if (!waitForActivation)
            return;
        waitForActivation = false;
        GameReady();
    }

    /// <summary>If the scene is unloaded before the entity is destroyed, the views are notified here.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (DestroyHandled)
            return;
        StopListening();
        OnViewDestroy?.Invoke();
    }

    private IEnumerable<Wait> WaitForCorrectEntityRef()
    {
        while (!EntityRef.IsValid)
            yield return Wait.NextFrame;
        Begin();
    }

    private void Begin()
    {
        isListening = true;
        SimulationEventDispatcher.AddListener<EventControlledDestruction>(EntityRef, HandleControlledDestruction);
        OnEntityReadyToInit?.Invoke();
    }

    private void HandleControlledDestruction(EventControlledDestruction destruction)
    {
        ControlledDestruction = true;
        OnControlledDestruction?.Invoke();
    }

    /// <summary>Events of the same tick are still delivered before the views unsubscribe.</summary>
    private void HandleEntityDestroyed()
    {
        ReceivedEntityDestroy = true;
        EntityView.OnEntityDestroyed -= HandleEntityDestroyed;
        if (SimRunner.Default is not { IsShuttingDown: false } || !Object.ActiveInHierarchy)
        {
            StopListening();
            Dispose();
        }
        else
            Show.Routines.Start(this, EndAfterFrame());
        OnEntityDestroy?.Invoke();
    }

    private IEnumerable<Wait> EndAfterFrame()
    {
        yield return Wait.EndOfFrame;
        StopListening();
        if (ControlledDestruction && ViewDestructionDelay > 0)
            Show.Tweens.After(ViewDestructionDelay, Dispose);
        else
            Dispose();
    }

    private void StopListening()
    {
        DestroyHandled = true;
        EntityView.OnEntityDestroyed -= HandleEntityDestroyed;
        if (isListening)
            SimulationEventDispatcher.RemoveListener<EventControlledDestruction>(EntityRef, HandleControlledDestruction);
        OnUnsubscribeFromSimulation?.Invoke();
    }

    private void Dispose()
    {
        if (IsDestroyed)
            return;
        OnViewDestroy?.Invoke();
        KelEntityViewUpdater.DisposeView(EntityView);
    }
}
