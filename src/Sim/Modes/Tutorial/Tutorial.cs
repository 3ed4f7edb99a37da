namespace Cairnfall.Sim;

/// The state of the tutorial match.
public struct Tutorial : ISingletonComponent
{
    public FrameBool done;

    /// Runs from one helping heart to the next.
    public Timer spawnTimer;
}

/// Helps the hero of the first match along.
public sealed class TutorialSystem : TickSystem, ISignalGameOver
{
    public override void Update(Frame frame) { }

    public void GameOver(Frame frame, FrameBool isWin) { }
}
