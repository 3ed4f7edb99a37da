using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// <summary>Leaves the player alone until a window of class T is hidden; finishes at once if none is open.</summary>
public class WaitForHideWindow<T> : MenuTutorialCPListener where T : Window
{
    [Inject] private readonly WindowHiddenSignal windowHiddenSignal = null!;
    [Inject] private readonly WindowModel windowModel = null!;

    /// <summary>The uppermost window of class T; null if none is open.</summary>
    protected T? OpenedWindow => windowModel.GetAllWindows().OfType<T>().LastOrDefault();

    public override void Run()
    {
        base.Run();
        TakesPresses = true;
        if (OpenedWindow is null)
            FinishCheckpoint();
        else
            windowHiddenSignal.AddListener(OnWindowHidden);
    }

    public override void Terminate()
    {
        base.Terminate();
        windowHiddenSignal.RemoveListener(OnWindowHidden);
    }

    protected virtual bool EndsWith(Window hidden) => hidden is T;

    private void OnWindowHidden(Window hidden)
    {
        if (EndsWith(hidden))
            FinishCheckpoint();
    }
}

public sealed class WaitForHideAllWindows : WaitForHideWindow<Window>
{
    protected override bool EndsWith(Window hidden) => OpenedWindow is null;
}
