namespace Cairnfall.App.Shell;

/// <summary>All living contexts, oldest first: the first is the root, the others stand directly below it.</summary>
internal sealed class ContextTree
{
    private readonly List<KelContext> living = [];
    private readonly Dictionary<Type, Signal> signals = [];
    private readonly List<KelView> waiting = [];
    private int lastNumber;

    public IReadOnlyList<KelContext> Living => living;
    public IEnumerable<Signal> SharedSignals => signals.Values;

    /// <summary>How many contexts have thrown while they started. The boot watches it.</summary>
    public int FailedStarts { get; set; }

    /// <summary>The bindings whose constructors run at this moment, outermost first.</summary>
    public List<Binding> BeingMade { get; } = [];

    public T? Find<T>() where T : KelContext => living.OfType<T>().FirstOrDefault();

    public int Add(KelContext context)
    {
        living.Add(context);
        return ++lastNumber;
    }

    public void Remove(KelContext context) => living.Remove(context);

    public Binding? FindShared(Type type)
    {
        foreach (var context in living)
        {
            if (context.IsAlive && context.InjectionBinder.Own.GetValueOrDefault(type) is { IsShared: true } binding)
                return binding;
        }
        return null;
    }

    public void Unshare(Type type) => FindShared(type)?.Remove();

    public Signal SharedSignal(Type type, Func<object> make)
    {
        if (!signals.TryGetValue(type, out var signal))
            signals[type] = signal = (Signal)make();
        return signal;
    }

    /// <summary>Registers the view and all views below it, inactive ones included.</summary>
    public void Register(KelView view)
    {
        foreach (var found in view.Object.GetBelow<KelView>().ToList())
        {
            if (found.IsRegistered)
                continue;
            found.IsRegistered = true;
            Careful.Run(found, Place);
        }
    }

    /// <summary>Retries the views that have no mediator yet; called when a context has started or ended.</summary>
    public void PlaceWaiting(params IEnumerable<KelView> left)
    {
        var views = waiting.Concat(left).Where(static view => !view.IsDestroyed).ToList();
        waiting.Clear();
        foreach (var view in views)
            Careful.Run(view, Place);
    }

    /// <summary>A view gets one mediator: from the nearest context above it that binds the pair, else from the youngest.</summary>
    private void Place(KelView view)
    {
        var above = ContextsAbove(view).ToList();
        if (above.Exists(static context => !context.Serves))
        {
            waiting.Add(view);
            return;
        }
        var server = above.Find(Binds) ?? living.FindLast(Binds);
        if (server is not null)
        {
            server.MediationBinder.Serve(view);
            return;
        }
        waiting.Add(view);
        if (!view.IsFilled && (above.FirstOrDefault() ?? living.Find(static context => context.Serves)) is { } nearest)
            view.FillFrom(nearest.InjectionBinder);

        bool Binds(KelContext context) => context.IsAlive && context.Serves && context.MediationBinder.Binds(view);
    }

    private static IEnumerable<KelContext> ContextsAbove(KelView view)
    {
        for (var place = view.Object; place is not null; place = place.Parent)
        {
            if (place.Get<KelContextView>() is { Context: { } context })
                yield return context;
        }
    }
}
