namespace Cairnfall.App.Shell;

public abstract class KelButtonMediator<TButton> : KelMediator<TButton> where TButton : KelButton
{
    public override void OnRegister()
    {
        view.OnClick += OnClick;
        view.OnHold += OnHold;
    }

    public override void OnRemove()
    {
        view.OnClick -= OnClick;
        view.OnHold -= OnHold;
    }

    protected abstract void OnClick();
    protected virtual void OnHold() { }
}
