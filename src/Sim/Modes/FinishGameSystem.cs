namespace Cairnfall.Sim;

/// Ends the match a moment after it was won or lost.
public sealed class FinishGameSystem : TickSystem
{
    public override void Update(Frame frame) { }

    /// A hero has died. Who plays alone may come back once in a match.
    public static void CheckAndMarkHeroRevival(Frame frame)
    {
        if (!frame.Global.heroWasRevived && frame.Global.totalHeroCount == 1)
            frame.Global.heroWaitingForRevival = true;
    }
}
