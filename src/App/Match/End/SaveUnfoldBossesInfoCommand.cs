using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// A boss who was beaten shows more of what he can next time: one step for each kind, however often it fell.
public sealed class SaveUnfoldBossesInfoCommand : KelCommand
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;

    public override void Execute()
    {
        if (KelSimulation.Frame is not { } frame || frame.Global.gameplayData.killedBosses == 0)
            return;
        foreach (var killed in frame.JexResolveDictionary(frame.Global.gameplayData.npcKilledCounters))
        {
            if (frame.IsBoss(killed.Key))
                playerSaveModel.TryAddBossUnfoldStep(killed.Key);
        }
    }
}
