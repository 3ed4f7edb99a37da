namespace Cairnfall.Engine;

/// Hands messages to those who listen: first to listeners of all, then of the classes that the message derives from,
/// last of its own class, each in the order in which they came. It needs no match: subscriptions outlive it.
public sealed class Dispatcher<TMessage> where TMessage : class
{
    private sealed class Subscription(object listener, Action<TMessage> handler)
    {
        public object Listener { get; } = listener;
        public Action<TMessage> Handler { get; } = handler;
        public bool IsOver { get; set; }
    }

    /// By the class that is listened to. Every change makes a new array, so that listeners may come and go while one is told.
    private readonly Dictionary<Type, Subscription[]> subscriptions = [];
    private readonly Dictionary<Type, Type[]> families = [];

    /// Tells whether a listener has ceased to exist without ending its subscriptions. It is told nothing any more.
    public Func<object, bool> IsGone { get; set; } = static _ => false;

    public void Subscribe<T>(object listener, Action<T> handler) where T : TMessage
    {
        var added = new Subscription(listener, message => handler((T)message));
        subscriptions[typeof(T)] = [.. subscriptions.GetValueOrDefault(typeof(T), []), added];
    }

    /// Ends what the listener hears of one class.
    public void Unsubscribe<T>(object listener) where T : TMessage => End(typeof(T), one => one.Listener == listener);

    /// Ends everything that the listener hears.
    public void Unsubscribe(object listener) => EndAll(one => one.Listener == listener);

    public void UnsubscribeGone() => EndAll(one => IsGone(one.Listener));

    /// A listener that fails is logged, and the others are told all the same.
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

    /// The class and all that it derives from, eldest first.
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
