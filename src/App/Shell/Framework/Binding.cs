namespace Cairnfall.App.Shell;

/// What a binder answers for one type.
public sealed class Binding
{
    private readonly InjectionBinder binder;
    private readonly Func<object> make;
    private object? made;

    internal Binding(InjectionBinder binder, Type key, Type type, Func<object> make)
    {
        (this.binder, Key, Type, this.make) = (binder, key, type, make);
    }

    public Type Key { get; }

    /// Whether contexts beside its own see it, as long as that one lives.
    public bool IsShared { get; private set; }

    internal Type Type { get; }

    /// A new object for every request.
    internal bool IsFresh { get; init; }

    /// Given as it is: neither made nor filled here.
    internal bool IsValue { get; init; }

    public Binding Shared()
    {
        IsShared = true;
        return this;
    }

    /// Made at the first request: configuration and the models of later modules are there by then.
    public object Get()
    {
        if (made is not null)
            return made;
        var thing = Make();
        if (IsValue)
            return thing;
        // Published before it is filled, so that two that need each other both get their other half.
        made = IsFresh ? null : thing;
        try
        {
            binder.Fill(thing);
        }
        catch
        {
            made = null;
            throw;
        }
        binder.TellAtEnd(thing);
        return thing;
    }

    internal void Remove() => binder.Remove(this);

    /// Signals that several contexts share are one object for the whole run, whoever binds them and how often.
    private object Make()
        => IsShared && Type.IsAssignableTo(typeof(Signal)) ? PerShow<ContextTree>.Current.SharedSignal(Type, make) : make();
}
