using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>One value that a signal carries, with the type that the signal declares for it.</summary>
internal readonly record struct Payload(Type Type, object? Value);

/// <summary>
/// Base of signals. Commands run first, context by context in order of creation; then the listeners, in order of adding. Dispatch
/// is synchronous, except for retained commands.
/// </summary>
public abstract class Signal
{
    private readonly List<Listener> listeners = [];
    private readonly List<CommandList> commands = [];

    internal IReadOnlyList<CommandList> Commands => commands;
    internal int ListenerCount => listeners.Count(static listener => listener.Hears);

    internal void Join(CommandList list)
    {
        var at = commands.FindIndex(other => other.Context.Number > list.Context.Number);
        commands.Insert(at < 0 ? commands.Count : at, list);
    }

    internal void Leave(CommandList list) => commands.Remove(list);

    /// <summary>Adding the same listener twice has no effect.</summary>
    private protected void Add(Delegate call, IEnds? owner)
    {
        listeners.RemoveAll(static listener => !listener.Hears);
        if (!listeners.Exists(listener => listener.Call.Equals(call)))
            listeners.Add(new Listener(call, owner));
    }

    private protected void Remove(Delegate call)
    {
        var at = listeners.FindIndex(listener => listener.Call.Equals(call));
        if (at < 0)
            return;
        listeners[at].IsRemoved = true;
        listeners.RemoveAt(at);
    }

    /// <summary>Works on a snapshot: a listener added during the dispatch waits for the next one; a removed one is not called.</summary>
    private protected void Tell(Action<Delegate> call, params Payload[] payload)
    {
        Listener[] hearing = [.. listeners];
        CommandList[] reacting = [.. commands];
        foreach (var list in reacting)
            list.Run(payload);
        foreach (var listener in hearing)
        {
            if (listener.Hears)
                Careful.Run(listener.Call, call);
        }
    }

    private sealed class Listener(Delegate call, IEnds? owner)
    {
        public Delegate Call => call;
        public bool IsRemoved { get; set; }
        public bool Hears => !IsRemoved && owner is not { IsDestroyed: true };
    }
}
