namespace Cairnfall.App;

/// Anybody may ask: showQuitGameWindow.Dispatch()
public sealed class ShowQuitGameWindowSignal : KelSignal;

public sealed class ShowQuitGameWindowCommand : KelCommand
{
    [Inject] private readonly WindowFactory windowFactory = null!;

    public override void Execute() => windowFactory.CreateWindow<QuitGameWindow>().Show();
}
