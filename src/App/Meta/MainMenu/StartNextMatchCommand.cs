using Cairnfall.App.Match;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// One match follows the other as long as there is no menu to choose from.
public sealed class StartNextMatchCommand : KelCommand
{
    [Inject] private readonly StartOptions startOptions = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;
    [Inject] private readonly StartNewGameSignal startNewGameSignal = null!;

    public override void Execute()
    {
        if (startOptions is { StaysInMenu: false, MenuTier: null } && SceneManagerHelper.IsSceneActive(SceneName.MainScene))
            startNewGameSignal.Dispatch(DirectMatch.CreateSetup(startOptions, trophiesModel.RegularTier));
    }
}
