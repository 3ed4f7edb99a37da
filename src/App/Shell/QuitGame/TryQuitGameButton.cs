namespace Cairnfall.App.Shell;

/// Opens the question.
public sealed class TryQuitGameButton : KelButton;

public sealed class TryQuitGameButtonMediator : KelButtonMediator<TryQuitGameButton>
{
    [Inject] private readonly ShowQuitGameWindowSignal showQuitGameWindow = null!;

    protected override void OnClick() => showQuitGameWindow.Dispatch();
}
