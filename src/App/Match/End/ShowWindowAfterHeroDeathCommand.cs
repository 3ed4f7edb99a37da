using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// Offers a solo player a revive, once per match.
public sealed class ShowWindowAfterHeroDeathCommand : KelCommand
{
    private const string ReviveHero = "ReviveHero";

    [Inject] private readonly IAdsModel adsModel = null!;

    public override void Execute()
    {
        if (KelSimulation.Frame is not { } frame || frame.Global.heroWasRevived)
            return;
        if (!adsModel.CanShow(ReviveHero))
            FinishGame();
    }

    public static void FinishGame() => KelSimulation.SendCommand(new HeroReviveTimedOutCommand());
}
