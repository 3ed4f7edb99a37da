using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// Base of HUD mediators: initialises once the entity is known and listens until the HUD is removed. Overrides of OnRemove must
/// call the base.
/// </summary>
public abstract class HudElementMediator<T> : KelMediator<T> where T : HudElementView
{
    private Action? stopListening;

    protected EntityHandle EntityRef => view.EntityRefProxy.ValueUnsafe;

    public override void OnRegister() => view.EntityRefProxy.GetValue(_ => Initialize());
    public override void OnRemove() => stopListening?.Invoke();

    /// <summary>Called once, when the entity is known.</summary>
    protected abstract void Initialize();

    protected void Listen<TEvent>(Action<TEvent> callback) where TEvent : EventDispatchable
    {
        var entity = EntityRef;
        SimulationEventDispatcher.AddListener(entity, callback);
        stopListening += () => SimulationEventDispatcher.RemoveListener(entity, callback);
    }
}
