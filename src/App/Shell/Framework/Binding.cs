namespace Cairnfall.App.Shell;

/// <summary>The rule by which an InjectionBinder supplies one type.</summary>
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

    /// <summary>Whether other contexts see the binding while its own context lives.</summary>
    public bool IsShared { get; private set; }

    internal Type Type { get; }

    /// <summary>A new object for every request.</summary>
    internal bool IsFresh { get; init; }

    /// <summary>The object was given ready-made; it is neither created nor injected here.</summary>
    internal bool IsValue { get; init; }

    public Binding Shared()
    {
        IsShared = true;
        return this;
    }

    /// <summary>Creates the object lazily, when configs and the bindings of later modules exist.</summary>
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

    /// <summary>Refuses a circle of constructors, each of which needs the next.</summary>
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

    /// <summary>A shared signal is one object for the whole run, however many contexts bind it.</summary>
    private object Make()
        => IsShared && Type.IsAssignableTo(typeof(Signal)) ? PerShow<ContextTree>.Current.SharedSignal(Type, make) : make();
}
