using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>
/// Delivers the events about an entity to that entity's listeners only:
/// <code>SimulationEventDispatcher.AddListener(entity, (EventObjectHit hit) => Flash());</code>
/// </summary>
public sealed class SimulationEventDispatcher
{
    private readonly Dictionary<Type, ISubscriber> handlersByType = [];

    private SimulationEventDispatcher() => SimRunner.Callbacks.Subscribe<GameDestroyed>(this, _ => Forget());

    /// <summary>True from the first listener of a match until that match ends.</summary>
    public static bool Initialized => Current is not null;

    private static SimulationEventDispatcher? Current
    {
        get => PerShow<Place>.Current.Dispatcher;
        set => PerShow<Place>.Current.Dispatcher = value;
    }

    /// <summary>The listeners of one entity are called in the order of adding.</summary>
    public static void AddListener<T>(EntityHandle entity, Action<T> callback) where T : EventDispatchable
    {
        var handlers = (Current ??= new SimulationEventDispatcher()).handlersByType;
        if (!handlers.TryGetValue(typeof(T), out var handler))
            handlers[typeof(T)] = handler = new EventHandler<T>();
        ((EventHandler<T>)handler).AddCallback(entity, callback);
    }

    public static void RemoveListener<T>(EntityHandle entity, Action<T> callback) where T : EventDispatchable
    {
        if (Current?.handlersByType.GetValueOrDefault(typeof(T)) is EventHandler<T> handler)
            handler.RemoveCallback(entity, callback);
    }

    /// <summary>Delivers an event that the simulation has not raised, to the listeners of its entity only.</summary>
    internal static void Tell<T>(T made) where T : EventDispatchable
        => (Current?.handlersByType.GetValueOrDefault(typeof(T)) as EventHandler<T>)?.HandleEvent(made);

    /// <summary>A rollback has given these entities other handles. All move at once, because two may have swapped theirs.</summary>
    internal static void MoveListeners(List<(EntityHandle From, EntityHandle To)> moves)
    {
        if (moves.Count == 0 || Current is null)
            return;
        foreach (var handler in Current.handlersByType.Values)
            handler.Move(moves);
    }

    /// <summary>Drops all listeners: the next match reuses the same entity handles.</summary>
    private void Forget()
    {
        SimRunner.Callbacks.Unsubscribe(this);
        foreach (var handler in handlersByType.Values)
            handler.Unsubscribe();
        SimRunner.Events.UnsubscribeGone();
        Current = null;
    }

    private interface ISubscriber
    {
        void Unsubscribe();
        void Move(List<(EntityHandle From, EntityHandle To)> moves);
    }

    private sealed class EventHandler<T> : ISubscriber where T : EventDispatchable
    {
        private readonly Dictionary<EntityHandle, Action<T>> entityCallbacks = [];
        private readonly List<(EntityHandle To, Action<T> Callbacks)> moving = [];

        public void AddCallback(EntityHandle entity, Action<T> callback)
        {
            if (NoOneIsListening())
                Subscribe();
            entityCallbacks[entity] = entityCallbacks.GetValueOrDefault(entity) + callback;
        }

        public void RemoveCallback(EntityHandle entity, Action<T> callback)
        {
            if (!entityCallbacks.TryGetValue(entity, out var callbacks))
                return;
            if (callbacks - callback is { } left)
                entityCallbacks[entity] = left;
            else if (entityCallbacks.Remove(entity) && NoOneIsListening())
                Unsubscribe();
        }

        public void Move(List<(EntityHandle From, EntityHandle To)> moves)
        {
            foreach (var (from, to) in moves)
            {
                if (entityCallbacks.Remove(from, out var callbacks))
                    moving.Add((to, callbacks));
            }
            foreach (var (to, callbacks) in moving)
                entityCallbacks[to] = entityCallbacks.GetValueOrDefault(to) + callbacks;
            moving.Clear();
        }

        public void HandleEvent(T raised) => entityCallbacks.GetValueOrDefault(raised.objectRef)?.Invoke(raised);

        public void Unsubscribe() => SimRunner.Events.Unsubscribe(this);

        private void Subscribe() => SimRunner.Events.Subscribe<T>(this, HandleEvent);

        private bool NoOneIsListening() => entityCallbacks.Count == 0;
    }

    private sealed class Place
    {
        public SimulationEventDispatcher? Dispatcher { get; set; }
    }
}
