namespace Cairnfall.App.Shell;

/// The rule by which an InjectionBinder supplies one type.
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

    /// Whether other contexts see the binding while its own context lives.
    public bool IsShared { get; private set; }

    internal Type Type { get; }

    /// A new object for every request.
    internal bool IsFresh { get; init; }

    /// The object was given ready-made; it is neither created nor injected here.
    internal bool IsValue { get; init; }

    public Binding Shared()
    {
        IsShared = true;
        return this;
    }

    /// Creates the object lazily, when configs and the bindings of later modules exist.
    public object Get()
    {
        if (made is not null)
            return made;
        var thing = MakeOnce();
        if (IsValue)
            return thing;
        // Cached before its fields are filled, so that two objects with [Inject] fields can hold each other.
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

    /// Refuses a circle of constructors, each of which needs the next.
    private object MakeOnce()
    {
        var beingMade = PerShow<ContextTree>.Current.BeingMade;
        if (beingMade.IndexOf(this) is >= 0 and var first)
        {
            var circle = beingMade.Skip(first).Append(this).Select(static binding => binding.Type.Name);
            throw new InvalidOperationException($"These classes need each other to be made: {string.Join(" > ", circle)}.");
        }
        beingMade.Add(this);
        try
        {
            return Make();
        }
        finally
        {
            beingMade.RemoveAt(beingMade.Count - 1);
        }
    }

    /// A shared signal is one object for the whole run, however many contexts bind it.
    private object Make()
        => IsShared && Type.IsAssignableTo(typeof(Signal)) ? PerShow<ContextTree>.Current.SharedSignal(Type, make) : make();
}
