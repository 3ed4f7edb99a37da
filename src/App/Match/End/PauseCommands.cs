using Cairnfall.App.Shell;

namespace Cairnfall.App.Match;

/// Pauses the match, for example while an advert covers it.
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
