using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// A click checkpoint that takes the tip away when it ends, also the tip of an earlier checkpoint.
public abstract class ClickButtonUnderTip<T> : ClickButton<T> where T : KelButton
{
    public override void Terminate()
    {
        base.Terminate();
        tutorialHideTipSignal.Dispatch();
    }
}
