using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Stands between one view and the rest of the application, from the view's registration to its end.
public abstract class KelMediator : IEnds
{
    private bool hasEnded;

    /// While false, OnUpdate is not called.
    public bool Enabled { get; set; } = true;

    public bool IsDestroyed => hasEnded || View.IsDestroyed;

    internal abstract KelView View { get; set; }

    /// The routine stops when the mediator ends.
    public Routine StartRoutine(IEnumerable<Wait> steps) => Show.Routines.Start(this, steps);

    /// Called once per view; a pooled view keeps its mediator and must report its reuse itself.
    public virtual void OnRegister() { }

    /// Every frame while the view's object is active.
    public virtual void OnUpdate() { }

    /// Called when the view or the context ends.
    public virtual void OnRemove() { }

    internal void End()
    {
        if (hasEnded)
            return;
        hasEnded = true;
        View.Mediator = null;
        Careful.Run(this, static mediator => mediator.OnRemove());
    }
}

public abstract class KelMediator<TView> : KelMediator where TView : KelView
{
    protected TView view = null!;

    internal sealed override KelView View
    {
        get => view;
        set => view = (TView)value;
    }
}
