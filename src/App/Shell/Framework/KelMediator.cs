using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Stands between one view and the rest of the application, from the view's registration to its end.</summary>
public abstract class KelMediator : IEnds
{
    private bool hasEnded;

    /// <summary>While false, OnUpdate is not called.</summary>
    public bool Enabled { get; set; } = true;

    public bool IsDestroyed => hasEnded || View.IsDestroyed;

    internal abstract KelView View { get; set; }

    /// <summary>The routine stops when the mediator ends.</summary>
    public Routine StartRoutine(IEnumerable<Wait> steps) => Show.Routines.Start(this, steps);

    /// <summary>Called once per view; a pooled view keeps its mediator and must report its reuse itself.</summary>
    public virtual void OnRegister() { }

    /// <summary>Every frame while the view's object is active.</summary>
    public virtual void OnUpdate() { }

    /// <summary>Called when the view or the context ends.</summary>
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
