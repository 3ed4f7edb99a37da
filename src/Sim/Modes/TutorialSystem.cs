namespace Cairnfall.Sim;

/// Helps the hero of the first match along.
public sealed class TutorialSystem : TickSystem, ISignalGameOver
{
    public override void Update(Frame frame) { }

    public void GameOver(Frame frame, FrameBool isWin) { }
}
