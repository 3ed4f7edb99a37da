namespace Cairnfall.Sim;

/// Ends the match a moment after it was won or lost.
public sealed class FinishGameSystem : TickSystem
{
    public override void Update(Frame frame) { }

    /// From now on the match only rings out. Beginning again starts the wait anew.
    public static void InitializeGameFinish(Frame frame, ref FinishGameData finish) => throw new NotImplementedException("the end of a match");

    /// A hero has died. Who plays alone may come back once in a match.
    public static void CheckAndMarkHeroRevival(Frame frame)
    {
        if (!frame.Global.heroWasRevived && frame.Global.totalHeroCount == 1)
            frame.Global.heroWaitingForRevival = true;
    }
}
