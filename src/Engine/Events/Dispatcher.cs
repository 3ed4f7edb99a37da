namespace Cairnfall.Engine;

/// <summary>
/// Delivers messages to subscribers: first those of the base classes, last those of the message's own class, each in order of
/// subscription. Subscriptions are independent of a match and outlive it.
/// </summary>
public sealed class Dispatcher<TMessage> where TMessage : class
{
    private sealed class Subscription(object listener, Action<TMessage> handler)
    {
        public object Listener { get; } = listener;
        public Action<TMessage> Handler { get; } = handler;
        public bool IsOver { get; set; }
    }

    /// <summary>By subscribed class. Copied on every change, so that listeners may subscribe and unsubscribe during a dispatch.</summary>
    private readonly Dictionary<Type, Subscription[]> subscriptions = [];
    private readonly Dictionary<Type, Type[]> families = [];

    /// <summary>Tells whether a listener was destroyed without unsubscribing; it then gets no more messages.</summary>
    public Func<object, bool> IsGone { get; set; } = static _ => false;

    public void Subscribe<T>(object listener, Action<T> handler) where T : TMessage
    {
        var added = new Subscription(listener, message => handler((T)message));
        subscriptions[typeof(T)] = [.. subscriptions.GetValueOrDefault(typeof(T), []), added];
    }

    public void Unsubscribe<T>(object listener) where T : TMessage => End(typeof(T), one => one.Listener == listener);

    /// <summary>Removes all of the listener's subscriptions.</summary>
    public void Unsubscribe(object listener) => EndAll(one => one.Listener == listener);

    public void UnsubscribeGone() => EndAll(one => IsGone(one.Listener));

    /// <summary>A listener's exception is logged and does not stop the others.</summary>
    internal void Send(TMessage message)
    {
        foreach (var type in FamilyOf(message.GetType()))
        {
            if (!subscriptions.TryGetValue(type, out var listening))
                continue;
            foreach (var one in listening)
            {
                if (!one.IsOver && !IsGone(one.Listener))
                    Tell(one, message);
            }
        }
    }

    private static void Tell(Subscription one, TMessage message)
    {
        try
        {
            one.Handler(message);
        }
        catch (Exception error)
        {
            Log.Error($"{one.Listener} failed at {message.GetType().Name}: {error}");
        }
    }

    private void EndAll(Predicate<Subscription> isMeant)
    {
        foreach (var type in subscriptions.Keys.ToArray())
            End(type, isMeant);
    }

    private void End(Type type, Predicate<Subscription> isMeant)
    {
        if (!subscriptions.TryGetValue(type, out var listening))
            return;
        foreach (var ended in Array.FindAll(listening, isMeant))
            ended.IsOver = true;
        subscriptions[type] = Array.FindAll(listening, one => !one.IsOver);
    }

    /// <summary>The class and its base classes, base first.</summary>
    private Type[] FamilyOf(Type type)
    {
        if (families.TryGetValue(type, out var known))
            return known;
        var family = new List<Type>();
        for (var member = type; member != null && member.IsAssignableTo(typeof(TMessage)); member = member.BaseType)
            family.Insert(0, member);
        return families[type] = [.. family];
    }
}
