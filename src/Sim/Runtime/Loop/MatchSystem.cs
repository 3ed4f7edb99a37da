namespace Cairnfall.Sim;

/// The match clock. Victory and defeat reach it first.
public sealed class MatchSystem : TickSystem, ISignalGameVictory, ISignalGameDefeat
{
    public override void Update(Frame frame) { }

    public void GameVictory(Frame frame) { }

    public void GameDefeat(Frame frame) { }
}
