using Cairnfall.App.Match;

namespace Cairnfall.App.Shell;

/// Opens the quit dialog from any context: showQuitGameWindow.Dispatch()
public sealed class ShowQuitGameWindowSignal : KelSignal;

public sealed class ShowQuitGameWindowCommand : KelCommand
{
    [Inject] private readonly WindowFactory windowFactory = null!;

    /// A running match is paused while the dialog is open.
    public override void Execute()
    {
        var question = windowFactory.CreateWindow<QuitGameWindow>();
        question.Instance.OnShow += KelSimulation.PauseGame;
        question.Instance.OnHide += KelSimulation.UnpauseGame;
        question.Show();
    }
}
