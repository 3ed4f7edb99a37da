using Cairnfall.App.Meta;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// <summary>The fight with the champion behind the last gate. The frame rate is judged when this step ends, however it ends.</summary>
public sealed class FightWithLastEnemyListener : AbstractTutorialCPListener
{
    private const int AllEnemies = 12;

    [Inject] private readonly StopCountingAverageFrameTimeSignal stopCountingAverageFrameTimeSignal = null!;

    private bool isMeasuring;

    protected override bool IsDone => progress.Kills >= AllEnemies;

    public override void Run()
    {
        isMeasuring = true;
        ShowTip(FirstTutorialGameTipId.FightWithLastEnemyCP);
    }

    /// <summary>Every stop of a list terminates its last checkpoint again; a second verdict would lower the quality twice.</summary>
    public override void Terminate()
    {
        if (!isMeasuring)
            return;
        isMeasuring = false;
        stopCountingAverageFrameTimeSignal.Dispatch();
        tutorialHideTipSignal.Dispatch();
    }
}
