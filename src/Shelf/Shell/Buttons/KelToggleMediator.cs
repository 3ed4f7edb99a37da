using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

public abstract class KelToggleMediator<TToggle> : KelButtonMediator<TToggle> where TToggle : KelToggle
{
    public override void OnRegister()
    {
        view.OnToggle += OnToggle;
        base.OnRegister();
    }

    public override void OnRemove()
    {
        view.OnToggle -= OnToggle;
        base.OnRemove();
    }

    protected abstract void OnToggle(bool active);
}
