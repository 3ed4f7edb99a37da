using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// There while a match's scene is.
public sealed class GameplayContext : KelContext<EmptyContextInitializer>
{
    protected override void AddModules()
    {
        Add<GameplayModule>();
        Add<RobotModule>();
        Add<InputModule>();
        Add<HudModule>();
        Add<MatchmakingModule>();
        Add<PerksLoaderModule>();
        Add<LocalEquipmentModule>();
        Add<MapLoaderModule>();
    }

    /// First of all, nobody must reach the match any more.
    protected override void Remove()
    {
        GameplayAPI.Dispose();
        base.Remove();
    }
}

public sealed class GameplayContextView : KelContextView<GameplayContext>;
