using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The scene object that a context lives with.
public abstract class KelContextView : Behaviour
{
    internal KelContext? Context { get; private protected set; }
}

/// Several views of one type share the context; it ends with the last of them.
public abstract class KelContextView<TContext> : KelContextView where TContext : KelContext, new()
{
    /// With its first start; else somebody starts it later.
    public bool AutoStartContext { get; init; } = true;

    protected override void OnWake()
    {
        Context = PerShow<ContextTree>.Current.Find<TContext>() ?? new TContext();
        Context.Join(this);
    }

    /// Not when it wakes: by now the objects that were made beside it exist.
    protected override void OnStart()
    {
        if (AutoStartContext)
            Context!.Start();
    }

    protected override void OnUpdate() => Context!.Update();

    protected override void OnDestroyed() => Context!.Leave(this);
}
