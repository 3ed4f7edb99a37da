using Cairnfall.App.Shell;

namespace Cairnfall.App.Match;

/// Nobody loses a match behind an advert.
public sealed class PauseGameplayCommand : KelCommand
{
    [Inject] private readonly PausedGameSignal pausedGameSignal = null!;

    public override void Execute()
    {
        KelSimulation.PauseGame();
        pausedGameSignal.Dispatch();
    }
}

public sealed class UnPauseGameplayCommand : KelCommand
{
    [Inject] private readonly UnPausedGameSignal unPausedGameSignal = null!;

    public override void Execute()
    {
        KelSimulation.UnpauseGame();
        unPausedGameSignal.Dispatch();
    }
}
