namespace Cairnfall.App.Shell;

/// Which mediators of one context serve which views, and those that do.
public sealed class MediationBinder
{
    private readonly InjectionBinder binder;
    private readonly Dictionary<Type, Type> pairs = [];
    private readonly List<KelMediator> serving = [];

    internal MediationBinder(InjectionBinder binder) => this.binder = binder;

    /// For exactly this class of views: one derived from it needs a pair of its own.
    public void Bind<TView, TMediator>() where TView : KelView where TMediator : KelMediator, new()
        => pairs[typeof(TView)] = typeof(TMediator);

    internal IReadOnlyDictionary<Type, Type> Pairs => pairs;
    internal int Count => serving.Count;

    internal bool Binds(KelView view) => pairs.ContainsKey(view.GetType());

    internal void Serve(KelView view)
    {
        view.FillFrom(binder);
        var mediator = (KelMediator)Activator.CreateInstance(pairs[view.GetType()])!;
        mediator.View = view;
        binder.Fill(mediator);
        view.Mediator = mediator;
        serving.Add(mediator);
        mediator.OnRegister();
    }

    internal void Update()
    {
        for (var i = 0; i < serving.Count; i++)
        {
            var mediator = serving[i];
            // A view that was destroyed before it ever woke is told nothing.
            if (mediator.View.IsDestroyed)
                mediator.End();
            else if (mediator.Enabled && mediator.View.Object.ActiveInHierarchy)
                Careful.Run(mediator, static active => active.OnUpdate());
        }
        serving.RemoveAll(static mediator => mediator.View.Mediator != mediator);
    }

    /// Returns the views that it served.
    internal List<KelView> End()
    {
        var left = serving.FindAll(static mediator => mediator.View.Mediator == mediator);
        serving.Clear();
        foreach (var mediator in left)
            mediator.End();
        return left.ConvertAll(static mediator => mediator.View);
    }
}
