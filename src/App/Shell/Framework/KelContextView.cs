using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The behaviour that owns a context and sets its lifetime.</summary>
public abstract class KelContextView : Behaviour
{
    public KelContext? Context { get; private protected set; }
}

/// <summary>Several views of one type share the context; it ends with the last of them.</summary>
public abstract class KelContextView<TContext> : KelContextView where TContext : KelContext, new()
{
    /// <summary>Starts the context in OnStart; if false, the owner calls Start.</summary>
    public bool AutoStartContext { get; init; } = true;

    protected override void OnWake()
    {
        Context = PerShow<ContextTree>.Current.Find<TContext>() ?? new TContext();
        Context.Join(this);
    }

    /// <summary>In OnStart, not OnWake, so that the objects created with it exist.</summary>
    protected override void OnStart()
    {
        if (AutoStartContext)
            Context!.Start();
    }

    protected override void OnUpdate() => Context!.Update();

    protected override void OnDestroyed() => Context!.Leave(this);
}
