using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>
/// Base of views: a view handles appearance, its mediator the meaning. It registers when it wakes, or with a view above it even while
/// inactive; then its fields are injected and its mediator is created. Overrides of OnWake and OnDestroyed must call the base.
/// </summary>
public abstract class KelView : Behaviour
{
    /// <summary>If false, a view above it registers it.</summary>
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
