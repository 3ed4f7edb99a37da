/*
 * Settles the match by raising either the GameVictory or the GameDefeat signal, leaving all that
 * follows to whatever handles those signals.
 */
namespace Cairnfall.Sim;

public sealed class FinishGameCommand : KelSimulationCommand
{
    public bool isWin;
    public Fixed delayWindow;

    public override void Serialize(SimBitStream stream)
    {
        stream.Serialize(ref isWin);
        stream.Serialize(ref delayWindow);
    }

    public override void Execute(Frame frame, int playerIndex)
    {
        if (isWin)
            frame.Signals.GameVictory();
        else
            frame.Signals.GameDefeat();
    }
}
