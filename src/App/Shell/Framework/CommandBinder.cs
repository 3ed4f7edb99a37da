namespace Cairnfall.App.Shell;

/// Which commands of one context react to which signals.
public sealed class CommandBinder
{
    private readonly KelContext context;
    private readonly Dictionary<Signal, CommandList> lists = [];

    internal CommandBinder(KelContext context) => this.context = context;

    internal IReadOnlyDictionary<Signal, CommandList> Lists => lists;

    /// Joins the signal that some living context shares; if there is none, the signal becomes this context's own.
    public CommandList Bind<TSignal, TCommand>() where TSignal : Signal, new() where TCommand : KelCommand, new()
    {
        var binder = context.InjectionBinder;
        var signal = (TSignal)(binder.Find<TSignal>() ?? binder.Bind<TSignal>()).Get();
        if (!lists.TryGetValue(signal, out var list))
        {
            lists[signal] = list = new CommandList(context);
            signal.Join(list);
        }
        list.Add<TCommand>();
        return list;
    }

    /// Or a signal that lives on would pay every purchase twice after the second visit to the menu.
    internal void End()
    {
        foreach (var (signal, list) in lists)
            signal.Leave(list);
        lists.Clear();
    }
}
