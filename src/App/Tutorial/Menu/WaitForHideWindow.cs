using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// Leaves the player alone until no window of class T is open; finishes at once if there is none.
public class WaitForHideWindow<T> : MenuTutorialCPListener where T : Window
{
    [Inject] private readonly WindowHiddenSignal windowHiddenSignal = null!;
    [Inject] private readonly WindowModel windowModel = null!;

    /// Null if none is open.
    protected T? OpenedWindow => windowModel.TryGetWindow<T>(out var window) ? window : null;

    public override void Run()
    {
        base.Run();
        TakesPresses = true;
        windowHiddenSignal.AddListener(FinishIfAllAreHidden);
        FinishIfAllAreHidden(null);
    }

    public override void Terminate()
    {
        base.Terminate();
        windowHiddenSignal.RemoveListener(FinishIfAllAreHidden);
    }

    private void FinishIfAllAreHidden(Window? hidden)
    {
        if (OpenedWindow is null)
            FinishCheckpoint();
    }
}

public sealed class WaitForHideAllWindows : WaitForHideWindow<Window>;
