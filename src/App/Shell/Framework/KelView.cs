using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// What somebody sees, or touches. It knows how it looks; its mediator knows what it means.
/// It registers when it wakes, or with a view above it, even while inactive: then its fields are filled and its mediator
/// is made and told. Whoever extends OnWake or OnDestroyed calls the base.
public abstract class KelView : Behaviour
{
    /// False: it leaves that to a view above it.
    protected virtual bool RegistersItself => true;

    internal bool IsRegistered { get; set; }
    internal bool IsFilled { get; private set; }
    internal KelMediator? Mediator { get; set; }

    internal void FillFrom(InjectionBinder binder)
    {
        binder.Fill(this);
        IsFilled = true;
    }

    protected override void OnWake()
    {
        if (RegistersItself)
            PerShow<ContextTree>.Current.Register(this);
    }

    protected override void OnDestroyed() => Mediator?.End();
}
