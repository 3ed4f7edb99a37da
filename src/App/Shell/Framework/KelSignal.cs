using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>
/// A signal is one line: a sealed class without a body, derived from the KelSignal with the types that listeners get.
/// A listener ends with its owner, if one is given: windowShown.AddListener(Refresh, this).
/// </summary>
public abstract class KelSignal : Signal
{
    public void AddListener(Action listener, IEnds? owner = null) => Add(listener, owner);
    public void RemoveListener(Action listener) => Remove(listener);
    public void Dispatch() => Tell(static call => ((Action)call)());
}

public abstract class KelSignal<T1> : Signal
{
    public void AddListener(Action<T1> listener, IEnds? owner = null) => Add(listener, owner);
    public void RemoveListener(Action<T1> listener) => Remove(listener);
    public void Dispatch(T1 first) => Tell(call => ((Action<T1>)call)(first), new Payload(typeof(T1), first));
}

public abstract class KelSignal<T1, T2> : Signal
{
    public void AddListener(Action<T1, T2> listener, IEnds? owner = null) => Add(listener, owner);
    public void RemoveListener(Action<T1, T2> listener) => Remove(listener);

    public void Dispatch(T1 first, T2 second)
        => Tell(call => ((Action<T1, T2>)call)(first, second), new Payload(typeof(T1), first), new Payload(typeof(T2), second));
}

public abstract class KelSignal<T1, T2, T3> : Signal
{
    public void AddListener(Action<T1, T2, T3> listener, IEnds? owner = null) => Add(listener, owner);
    public void RemoveListener(Action<T1, T2, T3> listener) => Remove(listener);

    public void Dispatch(T1 first, T2 second, T3 third)
        => Tell(call => ((Action<T1, T2, T3>)call)(first, second, third),
            new Payload(typeof(T1), first), new Payload(typeof(T2), second), new Payload(typeof(T3), third));
}

public abstract class KelSignal<T1, T2, T3, T4> : Signal
{
    public void AddListener(Action<T1, T2, T3, T4> listener, IEnds? owner = null) => Add(listener, owner);
    public void RemoveListener(Action<T1, T2, T3, T4> listener) => Remove(listener);

    public void Dispatch(T1 first, T2 second, T3 third, T4 fourth)
        => Tell(call => ((Action<T1, T2, T3, T4>)call)(first, second, third, fourth), new Payload(typeof(T1), first),
            new Payload(typeof(T2), second), new Payload(typeof(T3), third), new Payload(typeof(T4), fourth));
}
