using Cairnfall.App.Match;

namespace Cairnfall.App.Shell;

/// Anybody may ask: showQuitGameWindow.Dispatch()
public sealed class ShowQuitGameWindowSignal : KelSignal;

public sealed class ShowQuitGameWindowCommand : KelCommand
{
    [Inject] private readonly WindowFactory windowFactory = null!;

    /// Nobody loses a match while he answers.
    public override void Execute()
    {
        var question = windowFactory.CreateWindow<QuitGameWindow>();
        question.Instance.OnShow += KelSimulation.PauseGame;
        question.Instance.OnHide += KelSimulation.UnpauseGame;
        question.Show();
    }
}
