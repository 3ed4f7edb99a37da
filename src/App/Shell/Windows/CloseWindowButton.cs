namespace Cairnfall.App.Shell;

/// Closes the window that it stands on.
public sealed class CloseWindowButton : KelButton
{
    public Window? Parent => field ??= Object.GetAbove<Window>();
}

public sealed class CloseWindowButtonMediator : KelButtonMediator<CloseWindowButton>
{
    [Inject] private readonly WindowModel windowModel = null!;

    protected override void OnClick()
    {
        if (view.Parent is { } window)
            windowModel.Hide(window);
    }
}
